/*
 * Holds one fusion recipe row: two material ids and up to ten result columns, each a flat array of
 * numbers. Once the fields are filled, OnLoadFinished gathers the usable columns into AllResult,
 * which stays empty until then.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MonstersGameCore;

[XmlSettingFile("monster_fusion.xml")]
public class MonsterFusionSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("material1")]
    public uint Material1;

    [XmlAttribute("material2")]
    public uint Material2;

    [XmlAttribute("result1")]
    public uint[] Result1 = [];

    [XmlAttribute("result2")]
    public uint[] Result2 = [];

    [XmlAttribute("result3")]
    public uint[] Result3 = [];

    [XmlAttribute("result4")]
    public uint[] Result4 = [];

    [XmlAttribute("result5")]
    public uint[] Result5 = [];

    [XmlAttribute("result6")]
    public uint[] Result6 = [];

    [XmlAttribute("result7")]
    public uint[] Result7 = [];

    [XmlAttribute("result8")]
    public uint[] Result8 = [];

    [XmlAttribute("result9")]
    public uint[] Result9 = [];

    [XmlAttribute("result10")]
    public uint[] Result10 = [];

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>
    /// Keeps the column order but not the column numbers, since skipped columns leave no gap.
    /// </summary>
    [XmlIgnore]
    public IReadOnlyList<ResultProb> AllResult { get; private set; } = [];

    public bool OnLoadFinished()
    {
        // Id 0 is what a row without an id has, so it is reported as not loaded.
        if (Id == 0)
            return false;
        // A column needs two numbers, an id and its weight: [501, 30] becomes ResultProb(501, 30).
        // Shorter ones are dropped before column[1] is read.
        AllResult = [.. new[] { Result1, Result2, Result3, Result4, Result5, Result6, Result7, Result8, Result9, Result10 }
            .Where(column => column is { Length: >= 2 })
            .Select(column => new ResultProb(column[0], (int)column[1]))];
        return true;
    }

    public override string ToString() => $"[Monster#{Id} {new { }}]";
}
