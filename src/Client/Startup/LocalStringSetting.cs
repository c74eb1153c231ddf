using System.Collections;
using System.Xml.Linq;
using System.Xml.Serialization;
using GameCore;
using Norv.Settings;
using Vyr.Engine;

namespace Assets.GameStartLoadSpace;

/// <summary>The texts that ship with the program, for the time before the game data are there.</summary>
[XmlRoot("root")]
public class LocalStringSetting
{
    private const string Resource = "Assets/Resources/LocalSetting/TW/string";

    [XmlElement("string")]
    public StringSetting[] StringSettings = [];

    [XmlIgnore]
    public Dictionary<uint, StringSetting> Datas = [];

    /// <summary>Hands the table over once it is read. Texts that are missing or broken end the routine with an error.</summary>
    public static IEnumerator LoadSetting(Action<LocalStringSetting> callback)
    {
        var load = Asset.LoadAsync<TextAsset>(Resource);
        yield return load;
        callback(Read((load.Result ?? throw new InvalidOperationException("localString Null.")).Bytes));
    }

    public static LocalStringSetting Read(byte[] xml)
    {
        // A serializer would take longer to prepare itself than all these texts to read.
        var entries = XDocument.Load(new MemoryStream(xml)).Root!.Elements("string")
            .Select(entry => new StringSetting { id = (uint?)entry.Attribute("id") ?? 0, text = (string?)entry.Attribute("text") ?? "" })
            .ToArray();
        if (entries.CountBy(entry => entry.id).FirstOrDefault(row => row.Key != 0 && row.Value > 1) is { Value: > 1 } doubled)
            throw new DoubledIdException($"{doubled.Key}");
        return new LocalStringSetting { StringSettings = entries, Datas = entries.Where(entry => entry.id != 0).ToDictionary(entry => entry.id) };
    }

    /// <summary>The text, or "#" and the number where there is none.</summary>
    public string GetString(uint id) => Datas.TryGetValue(id, out var entry) ? entry.text : $"#{id}";

    public string Format(uint id, params object[] args) =>
        Datas.TryGetValue(id, out var entry) ? FilledText.Fill("LocalSetting/TW/string.xml", id, entry.text, args) : $"#{id}";

    public class StringSetting
    {
        [XmlAttribute]
        public uint id;

        [XmlAttribute]
        public string text = "";
    }
}
