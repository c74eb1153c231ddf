using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore;

/// <summary>A numbered text. Rows without a number or a text are not kept.</summary>
public abstract class StringSettingBase<TSub> : IIndexableSettingEntry<uint>
    where TSub : StringSettingBase<TSub>
{
    [XmlAttribute("id")]
    public uint id;

    [XmlAttribute("text")]
    public string text = "";

    [XmlIgnore]
    public uint Index => id;

    /// <summary>Shown instead of the text while strings are debugged.</summary>
    [XmlIgnore]
    public string fullText => $"#{id}";

    public bool OnLoadFinished() => id != 0 && !string.IsNullOrEmpty(text);

    public override string ToString() => $"[{typeof(TSub).Name}#{id} '{text}']";
}
