using System.Reflection;

namespace Norv.Xml;

/// <summary>A field or property of a record that stands in its XML element.</summary>
internal sealed class XmlRecordMember
{
    public XmlRecordMember(MemberInfo member, string? name, bool isAttribute)
    {
        Member = member;
        Name = string.IsNullOrEmpty(name) ? member.Name : name;
        var type = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;
        IsRepeated = !isAttribute && type.IsArray;
        ValueType = IsRepeated ? type.GetElementType()! : type;
        Text = XmlText.Of(ValueType);
        if (isAttribute && Text == null)
            throw new NotSupportedException($"{member.DeclaringType}.{member.Name} can't stand in an XML attribute.");
    }

    public MemberInfo Member { get; }

    public string Name { get; }

    /// <summary>The member's type, or the type of one item when the member is repeated.</summary>
    public Type ValueType { get; }

    /// <summary>An array with one child element for each item.</summary>
    public bool IsRepeated { get; }

    /// <summary>Null when the value is a record of its own.</summary>
    public XmlText? Text { get; }

    public object? Get(object record) =>
        Member is FieldInfo field ? field.GetValue(record) : ((PropertyInfo)Member).GetValue(record);

    public void Set(object record, object? value)
    {
        if (Member is FieldInfo field)
            field.SetValue(record, value);
        else
            ((PropertyInfo)Member).SetValue(record, value);
    }

    /// <summary>The values that stand in elements of their own.</summary>
    public IEnumerable<object> GetItems(object record) => Get(record) switch
    {
        null => [],
        Array items when IsRepeated => items.OfType<object>(),
        var value => [value],
    };

    public void SetItems(object record, List<object?> items)
    {
        var array = Array.CreateInstance(ValueType, items.Count);
        for (var i = 0; i < items.Count; i++)
            array.SetValue(items[i], i);
        Set(record, array);
    }
}
