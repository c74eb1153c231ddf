/*
 * Holds one row of enemy.xml, found by its id: the unit's looks, base values, growth, skills and
 * drops. The XML attributes fill the public fields, and some of these are raw forms that code
 * should read through a property, such as the Solution flags behind IsBoss, Is3D and IsControl.
 * OnLoadFinished has ReadDrops turn the drop texts into DropItem, DropNum and
 * DropDropQuestItemDatas, so it must run before those are used. BattleEnemyData looks a row up by
 * id, and GetEnemysFromGroup collects rows by group.
 */
using System.Xml.Serialization;
using GameCore.HerosGameCore;
using Norv.Settings;

namespace GameCore.BattleGameCore;

/// <summary>A unit that a stage brings: an enemy, or an ally that it lends to the player.</summary>
[XmlSettingFile("enemy.xml")]
public partial class EnemySetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    /// <summary>
    /// Many rows can share a group, unlike the id; GetEnemysFromGroup selects by it.
    /// </summary>
    [XmlAttribute("group")] public uint Group;
    [XmlAttribute("name")] public string Name = "";
    /// <summary>
    /// Raw flag behind IsControl; anything but YES, a missing attribute included, counts as not
    /// controlled unless YES is the default value.
    /// </summary>
    [XmlAttribute("control")] public Solution _IsCanControl;
    [XmlAttribute("element")] public HeroElement Element;
    [XmlAttribute("race")] public Race Race;
    [XmlAttribute("is3d")] public Solution _Is3D;
    [XmlAttribute("is_boss")] public Solution _IsBoss;

    /// <summary>The monster that a capture gives.</summary>
    [XmlAttribute("monster_id")] public uint MonsterId;

    [XmlAttribute("forcetype")] public ForceType Forcetype;
    [XmlAttribute("dmg_type")] public DamageType DmgType;
    [XmlAttribute("guild_war_honor")] public uint GuildWarHonor;
    [XmlAttribute("ai_group_id")] public uint AiGroupId;
    /// <summary>
    /// A row without this attribute is a Monster, since that member is 0.
    /// </summary>
    [XmlAttribute("data_type")] public DataType dataType;
    [XmlAttribute("picid")] public uint picId;
    [XmlAttribute("level")] public uint level;
    [XmlAttribute("hp")] public int HP;
    [XmlAttribute("rap")] public int RAP;
    [XmlAttribute("max_rap")] public int MaxRAP;
    [XmlAttribute("atk")] public float Atk;
    [XmlAttribute("output_power")] public float OutputPower;
    [XmlAttribute("grow_output_power")] public float GrowOutputPower;
    [XmlAttribute("physical_def")] public float PhysicalDef;
    [XmlAttribute("magic_def")] public float MagicDef;
    [XmlAttribute("luck")] public float Luck;
    [XmlAttribute("move")] public float Move;
    [XmlAttribute("jump")] public float Jump;
    [XmlAttribute("atkskill")] public uint AtkSkill;
    [XmlAttribute("skill1")] public uint SkillId1;
    [XmlAttribute("skill2")] public uint SkillId2;
    [XmlAttribute("sp_skill")] public uint SpSkill;
    [XmlAttribute("passive_skill")] public uint PassiveSkill;
    [XmlAttribute("tactics_skill")] public uint TacticsSkill;
    [XmlAttribute("enemy_description")] public string EnemyDescription = "";

    // Ids and counts are separated by "/".
    [XmlAttribute("drop")] public string pDropItem = "";
    /// <summary>
    /// Gives the counts for the ids in pDropItem; if either text is empty, ReadDrops reads neither.
    /// </summary>
    [XmlAttribute("dropnum")] public string pDropNum = "";
    /// <summary>
    /// One number for the whole row, whereas quest drops have a chance for each group.
    /// </summary>
    [XmlAttribute("dropprob")] public float DropProb;

    /// <summary>
    /// The growth fields are the counterparts of the base values above; GrowOutputPower stands up
    /// there beside its own. Move, jump and RAP have none.
    /// </summary>
    [XmlAttribute("grow_hp")] public float GrowHp;
    [XmlAttribute("grow_atk")] public float GrowAtk;
    [XmlAttribute("grow_physical_def")] public float GrowPhysicalDef;
    [XmlAttribute("grow_magic_def")] public float GrowMagicDef;
    [XmlAttribute("grow_luck")] public float GrowLuck;

    // Groups are separated by "$"; each is a list of quests separated by "/", then "#" and the item.
    [XmlAttribute("drop_quest_itemid")] public string pDropQuestItemID = "";
    /// <summary>
    /// Needs as many "$" parts as pDropQuestItemID, and so does pDropQuestItemProb, or
    /// ReadQuestDrops returns nothing.
    /// </summary>
    [XmlAttribute("drop_quest_itemnum")] public string pDropQuestItemNum = "";
    [XmlAttribute("drop_quest_itemprob")] public string pDropQuestItemProb = "";

    [XmlIgnore]
    public uint Index => Id;

    [XmlIgnore]
    public bool IsBoss => _IsBoss == Solution.YES;

    [XmlIgnore]
    public bool Is3D => _Is3D == Solution.YES;

    /// <summary>The player plays this unit.</summary>
    [XmlIgnore]
    public bool IsControl => _IsCanControl == Solution.YES;

    /// <summary>
    /// The drops are read before the id is checked, so the result says only whether the row has an
    /// id; malformed drop texts do not make it false.
    /// </summary>
    public bool OnLoadFinished()
    {
        ReadDrops();
        return Id != 0;
    }

    public override string ToString() => $"[enemy#{Id} ]";

    /// <summary>
    /// The numbers do not match those of BattleHeroData.DataType, where 0 is a player's hero and 1
    /// a player's monster, nor those of TargetUnitType, so translate between them by name and never
    /// by cast.
    /// </summary>
    public enum DataType : byte
    {
        [XmlEnum("魔物")] Monster = 0,
        [XmlEnum("英雄")] Hero = 1,
    }
}
