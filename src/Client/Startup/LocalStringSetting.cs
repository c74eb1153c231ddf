using System.Collections;
using System.Xml.Serialization;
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
        var table = (LocalStringSetting)new XmlSerializer(typeof(LocalStringSetting)).Deserialize(new MemoryStream(xml))!;
        table.Datas = table.StringSettings.Where(entry => entry.id != 0).ToDictionary(entry => entry.id);
        return table;
    }

    /// <summary>The text, or "#" and the number where there is none.</summary>
    public string GetString(uint id) => Datas.TryGetValue(id, out var entry) ? entry.text : $"#{id}";

    public string Format(uint id, params object[] args) =>
        Datas.TryGetValue(id, out var entry) ? string.Format(entry.text, args) : $"#{id}";

    public class StringSetting
    {
        [XmlAttribute]
        public uint id;

        [XmlAttribute]
        public string text = "";
    }
}
