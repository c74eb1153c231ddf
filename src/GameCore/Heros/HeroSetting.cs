/*
 * Describes one hero of hero.xml, from identity and expressions to movement, skills and picture
 * offsets. Deserialisation fills the public fields; OnLoadFinished must run after that, since it
 * refuses id 0 and gathers the numbered skill-group and status columns into SkillGroups and
 * AllStatusId. The picture and small-figure ids need no such step: they are worked out at each
 * read from the change ids, with Id as the fallback.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.HerosGameCore;

[XmlSettingFile("hero.xml")]
public class HeroSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("sort_num")]
    public uint SortNum;

    /// <summary>
    /// 0 means no replacement: with Id 12, GetPicId gives 12 while this is 0, and 40 once this is
    /// 40.
    /// </summary>
    [XmlAttribute("pic_change_id")]
    public uint PicChangeId;

    /// <summary>
    /// Works as PicChangeId does, but for GetSdId alone, so the pictures and the small figure can
    /// follow different ids.
    /// </summary>
    [XmlAttribute("sd_change_id")]
    public uint SdChangeId;

    [XmlAttribute("name")]
    public string Name = "";

    [XmlAttribute("full_name")]
    public string FullName = "";

    [XmlAttribute("element")]
    public HeroElement Element;

    [XmlAttribute("dmg_type")]
    public DamageType DmgType;

    [XmlAttribute("race")]
    public Race Race;

    [XmlAttribute("job")]
    public string Job = "";

    [XmlAttribute("rare")]
    public HeroRare Rare;

    [XmlAttribute("forcetype")]
    public ForceType Forcetype;

    [XmlAttribute("ai_group_id")]
    public uint AiGroupId;

    [XmlAttribute("description")]
    public string Description = "";

    [XmlAttribute("first_draw_talk")]
    public string FirstDrawTalk = "";

    [XmlAttribute("draw_expression")]
    public ExpressionType DrawExpression;

    [XmlAttribute("exceed_expression")]
    public ExpressionType ExceedExpression;

    [XmlAttribute("talk_expression1")]
    public ExpressionType TalkExpression1;

    [XmlAttribute("talk_expression2")]
    public ExpressionType TalkExpression2;

    [XmlAttribute("talk_expression3")]
    public ExpressionType TalkExpression3;

    [XmlAttribute("talk_expression4")]
    public ExpressionType TalkExpression4;

    [XmlAttribute("talk_expression5")]
    public ExpressionType TalkExpression5;

    [XmlAttribute("more_expression1")]
    public ExpressionType MoreExpression1;

    [XmlAttribute("more_expression2")]
    public ExpressionType MoreExpression2;

    /// <summary>
    /// The attribute holds the Chinese text set by XmlEnum on ShopRelationType, not the member
    /// name.
    /// </summary>
    [XmlAttribute("shop_relation")]
    public ShopRelationType ShopRelation;

    [XmlAttribute("equip_combine_group_id")]
    public uint EquipCombineGroupId;

    [XmlAttribute("base_move")]
    public int BaseMove;

    [XmlAttribute("base_jump")]
    public int BaseJump;

    [XmlAttribute("atkskillid")]
    public uint AtkSkillID;

    [XmlAttribute("aoyi_group_id")]
    public uint AoyiGroupId;

    /// <summary>
    /// 0 marks an unused slot, which OnLoadFinished leaves out of SkillGroups.
    /// </summary>
    [XmlAttribute("skill_group_id1")]
    public uint SkillGroupId1;

    [XmlAttribute("skill_group_id2")]
    public uint SkillGroupId2;

    [XmlAttribute("skill_group_id3")]
    public uint SkillGroupId3;

    [XmlAttribute("status_id_1")]
    public uint statusId1;

    [XmlAttribute("status_id_2")]
    public uint statusId2;

    [XmlAttribute("status_id_3")]
    public uint statusId3;

    [XmlAttribute("status_id_4")]
    public uint statusId4;

    [XmlAttribute("status_id_5")]
    public uint statusId5;

    [XmlAttribute("pic_offset_x")]
    public int PicOffsetX;

    [XmlAttribute("face_pic_offset_x")]
    public int FacePicOffsetX;

    [XmlAttribute("face_pic_offset_y")]
    public int FacePicOffsetY;

    /// <summary>
    /// Filled from repeated expression_group elements that sit directly under the hero, with no
    /// wrapping element.
    /// </summary>
    [XmlElement("expression_group")]
    public ExpressionGroup[] ExpressionGroups = [];

    [XmlAttribute("spine_offset_x")]
    public int SpineOffsetX;

    [XmlAttribute("spine_offset_y")]
    public int SpineOffsetY;

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>
    /// A position here is not a slot number: slots 5, 0, 7 give the list 5, 7, so index 1 holds the
    /// third slot.
    /// </summary>
    [XmlIgnore]
    public IReadOnlyList<uint> SkillGroups { get; private set; } = [];

    /// <summary>
    /// Built like SkillGroups from the five status columns, in column order and without zeros.
    /// </summary>
    [XmlIgnore]
    public IReadOnlyList<uint> AllStatusId { get; private set; } = [];

    /// <summary>The id that the hero's pictures are named after.</summary>
    [XmlIgnore]
    public uint GetPicId => PicChangeId != 0 ? PicChangeId : Id;

    /// <summary>The id that the hero's small figure is named after.</summary>
    [XmlIgnore]
    public uint GetSdId => SdChangeId != 0 ? SdChangeId : Id;

    /// <summary>
    /// Both lists are snapshots: a numbered field changed after this call does not show in them
    /// until it runs again.
    /// </summary>
    public bool OnLoadFinished()
    {
        if (Id == 0)
            return false;
        // Where keeps the column order and any duplicate ids; with three zeros the list is empty,
        // not null.
        SkillGroups = [.. new[] { SkillGroupId1, SkillGroupId2, SkillGroupId3 }.Where(id => id != 0)];
        AllStatusId = [.. new[] { statusId1, statusId2, statusId3, statusId4, statusId5 }.Where(id => id != 0)];
        return true;
    }
}
