/*
 * Collects XmlAttributeOverrides through chained calls that share a current type, a current member
 * and one pending XmlAttributes. Override and Member move the target, and the mapping methods all
 * go through Map, which fills the pending object. A mapping reaches the result only in Commit.
 * Override and Member commit the previous target before they move on, so a chain has to end with
 * Commit for its last mapping to count.
 */
using System.Reflection;
using System.Xml.Serialization;

namespace Norv.Settings;

/// <summary>Builds mapping overrides step by step: choose a type, then a member, then how it stands in the XML.</summary>
public class OverrideXml
{
    private readonly XmlAttributeOverrides _overrides = new();
    private Type? _currentType;
    /// <summary>
    /// Empty while the type itself is the target, as for XmlRoot or XmlType.
    /// </summary>
    private string _currentMember = "";
    /// <summary>
    /// Null until the first mapping for the current target, so a target that is chosen but not
    /// mapped adds no override.
    /// </summary>
    private XmlAttributes? _pending;

    public OverrideXml Override<T>() => Override(typeof(T));

    public OverrideXml Override(Type type)
    {
        // Must run before the type changes, because Commit files the pending mapping under the
        // current type and member.
        Commit();
        _currentType = type;
        _currentMember = "";
        return this;
    }

    public OverrideXml Member(string name)
    {
        Commit();
        if (_currentType == null)
            throw new InvalidOperationException("Current type is not defined. Use Override<T>() to define current type");
        // The name is checked here, case included, so that a misspelt member fails at once. Only
        // public instance members pass.
        const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance;
        if (_currentType.GetProperty(name, Public) == null && _currentType.GetField(name, Public) == null)
            throw new InvalidOperationException(
                $"Property or field '{name}' does not exist in type {_currentType.Name} or is not public");
        _currentMember = name;
        return this;
    }

    public XmlAttributeOverrides Commit()
    {
        if (_pending != null)
        {
            // XmlAttributeOverrides takes one entry for each type and member and throws on a
            // second, so all mappings of a member belong in one run of calls. The member is then
            // reset, so a mapping that follows directly applies to the type.
            _overrides.Add(_currentType!, _currentMember, _pending);
            _currentMember = "";
            _pending = null;
        }
        return _overrides;
    }

    public OverrideXml XmlRoot(string elementName) => Attr(new XmlRootAttribute(elementName));

    public OverrideXml Attr(XmlRootAttribute mapping) => Map(pending => pending.XmlRoot = mapping);

    public OverrideXml XmlAttribute(string name = "") => Attr(new XmlAttributeAttribute(name));

    public OverrideXml Attr(XmlAttributeAttribute mapping) => Map(pending => pending.XmlAttribute = mapping);

    public OverrideXml XmlElement(string name = "") => Attr(new XmlElementAttribute(name));

    /// <summary>
    /// Elements are added to a collection, so two calls for one member give it two possible element
    /// names. A single-valued mapping such as XmlAttribute keeps the last call.
    /// </summary>
    public OverrideXml Attr(XmlElementAttribute mapping) => Map(pending => pending.XmlElements.Add(mapping));

    public OverrideXml XmlIgnore(bool ignore = true) => Map(pending => pending.XmlIgnore = ignore);

    public OverrideXml XmlAnyAttribute() => Map(pending => pending.XmlAnyAttribute = new XmlAnyAttributeAttribute());

    public OverrideXml XmlAnyElement(string? name = null, string? ns = null) => Attr(new XmlAnyElementAttribute(name, ns));

    public OverrideXml Attr(XmlAnyElementAttribute mapping) => Map(pending => pending.XmlAnyElements.Add(mapping));

    public OverrideXml XmlArray(string elementName = "") => Attr(new XmlArrayAttribute(elementName));

    public OverrideXml Attr(XmlArrayAttribute mapping) => Map(pending => pending.XmlArray = mapping);

    public OverrideXml XmlArrayItem(string elementName = "") => Attr(new XmlArrayItemAttribute(elementName));

    public OverrideXml Attr(XmlArrayItemAttribute mapping) => Map(pending => pending.XmlArrayItems.Add(mapping));

    public OverrideXml XmlDefaultValue(object? value) => Map(pending => pending.XmlDefaultValue = value);

    public OverrideXml Xmlns(bool keep) => Map(pending => pending.Xmlns = keep);

    public OverrideXml XmlText() => Map(pending => pending.XmlText = new XmlTextAttribute());

    public OverrideXml XmlType(string typeName) => Attr(new XmlTypeAttribute(typeName));

    public OverrideXml Attr(XmlTypeAttribute mapping) => Map(pending => pending.XmlType = mapping);

    private OverrideXml Map(Action<XmlAttributes> set)
    {
        set(_pending ??= new XmlAttributes());
        return this;
    }
}
