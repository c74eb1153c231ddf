/*
 * Maps a type's public members to XML attributes and elements, so that a reader can find them by
 * name without building strings. The constructor sorts the members into two arrays and indexes
 * both by name. Attributes are found as places in their array, which SetAttribute takes, elements
 * as the members themselves. Of shares one map for each type, and with it the record count and
 * compiled setter.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Xml.Serialization;

namespace Norv.Xml;

/// <summary>Where the members of a record type stand in its XML element, by the platform's mapping attributes. Made once for each type.</summary>
internal sealed partial class XmlRecordMap
{
    private static readonly ConcurrentDictionary<Type, XmlRecordMap> Maps = new();

    private readonly Dictionary<string, int>.AlternateLookup<ReadOnlySpan<char>> _attributeIndexes;
    private readonly Dictionary<string, XmlRecordMember>.AlternateLookup<ReadOnlySpan<char>> _elementsByName;

    public XmlRecordMap(Type type, XmlAttributeOverrides? overrides = null)
    {
        var attributes = new List<XmlRecordMember>();
        var elements = new List<XmlRecordMember>();
        foreach (var member in GetMembers(type))
        {
            // An override replaces the member's own mapping attributes entirely; they are read
            // only where there is none.
            var mapping = overrides?[type, member.Name] ?? new XmlAttributes(member);
            if (mapping.XmlIgnore)
                continue;
            if (mapping.XmlAttribute != null)
                attributes.Add(new(member, mapping.XmlAttribute.AttributeName, true));
            else
                elements.Add(new(member, mapping.XmlElements.Count == 0 ? null : mapping.XmlElements[0]!.ElementName, false));
        }
        Type = type;
        // An XmlRoot without a name counts like none, and the type's name is used.
        RootName = (overrides?[type] ?? new XmlAttributes(type)).XmlRoot?.ElementName is { Length: > 0 } root ? root : type.Name;
        Attributes = attributes.ToArray();
        Elements = elements.ToArray();
        // The stored index must equal the place in Attributes, so the array can't be reordered
        // later. Two members with the same name make ToDictionary throw, and the map isn't
        // created.
        _attributeIndexes = Attributes.Select((member, index) => (member.Name, index)).ToDictionary().GetAlternateLookup<ReadOnlySpan<char>>();
        _elementsByName = Elements.ToDictionary(member => member.Name).GetAlternateLookup<ReadOnlySpan<char>>();
    }

    public Type Type { get; }

    public string RootName { get; }

    public XmlRecordMember[] Attributes { get; }

    public XmlRecordMember[] Elements { get; }

    /// <summary>
    /// The cache is keyed by type alone and holds maps without overrides; a map with overrides
    /// comes from the constructor and is the caller's to keep.
    /// </summary>
    public static XmlRecordMap Of(Type type) => Maps.GetOrAdd(type, static type => new(type));

    /// <summary>
    /// The place of the named attribute, or -1. Rows repeat their attributes in one order, so the place after the last
    /// hit is tried first.
    /// </summary>
    public int FindAttribute(ReadOnlySpan<char> name, int expected)
    {
        // After a hit at 2 the caller passes 3, and a match there saves the lookup. A value past
        // the end is allowed and goes to the dictionary; a negative one is not, so a row starts
        // with 0.
        if (expected < Attributes.Length && name.SequenceEqual(Attributes[expected].Name))
            return expected;
        return _attributeIndexes.TryGetValue(name, out var index) ? index : -1;
    }

    public XmlRecordMember? FindElement(ReadOnlySpan<char> name) => _elementsByName.TryGetValue(name, out var member) ? member : null;

    private static IEnumerable<MemberInfo> GetMembers(Type type)
    {
        const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance;
        // Fields come before properties, inherited ones included. Read-only fields and properties
        // without a public getter and setter are left out since they couldn't be both read and
        // filled, and indexers because they need arguments.
        return type.GetFields(Public).Where(field => !field.IsInitOnly).Concat<MemberInfo>(
            type.GetProperties(Public).Where(property =>
                property.GetMethod is { IsPublic: true } && property.SetMethod is { IsPublic: true }
                && property.GetIndexParameters().Length == 0));
    }
}
