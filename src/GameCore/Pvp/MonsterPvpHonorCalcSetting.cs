using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.PvpGameCore;

/// <summary>How honor changes by a fight, for each tier of the attacker and against harder, equal and easier defenders.</summary>
[XmlSettingFile("monster_pvp_honor_calc.xml")]
public class MonsterPvpHonorCalcSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("hierarchy")] public Hierarchy hierarchy;
    [XmlAttribute("atk_win_h")] public int AtkWinH;
    [XmlAttribute("atk_win_n")] public int AtkWinN;
    [XmlAttribute("atk_win_e")] public int AtkWinE;
    [XmlAttribute("atk_lose_h")] public int AtkLoseH;
    [XmlAttribute("atk_lose_n")] public int AtkLoseN;
    [XmlAttribute("atk_lose_e")] public int AtkLoseE;
    [XmlAttribute("def_win")] public int DefWin;
    [XmlAttribute("def_lose")] public int DefLose;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => Id != 0;

    public override string ToString() => $"[Item#{Id} {new { hierarchy }}]";
}
