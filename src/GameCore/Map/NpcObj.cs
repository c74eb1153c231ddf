/*
 * Describes one figure of a village as it stands in the settings: where it is, how it looks, what
 * it says and how it acts. The three numbered sets of action fields are raw input; CheckActionData
 * turns them into ActionDatas, which leaves out the unused ones. VillageSetting calls it for each
 * of its figures once the village is loaded, and ActionDatas is empty before that.
 */
using System.Numerics;
using System.Xml.Serialization;

namespace GameCore.MapGameCore;

/// <summary>A figure of a village, with up to three things that it does in turns.</summary>
public class NpcObj
{
    [XmlAttribute("npc_id")] public uint Id;
    [XmlAttribute("show")] public bool Show;

    /// <summary>The quest that brings the figure here.</summary>
    [XmlAttribute("show_pre_quest")] public uint ShowPreQuest;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("chara_quest_use")] public bool CharaQuestUse;
    [XmlAttribute("hero_group_id")] public uint HeroGroupId;
    [XmlAttribute("quest_finish_hide")] public bool QuestFinishHide;
    /// <summary>
    /// Starts empty, and its length is not checked here, so look at the length before indexing.
    /// </summary>
    [XmlAttribute("pos")] public float[] Pos = [];
    [XmlAttribute("move_range")] public float[] MoveRange = [];
    [XmlAttribute("init_direction")] public NpcDirection InitDirection;
    [XmlAttribute("show_shadow")] public bool ShowShadow;
    [XmlAttribute("shadow_offset")] public int[] ShadowOffset = [];
    [XmlAttribute("shadow_size")] public int[] ShadowSize = [];
    [XmlAttribute("shadow_alpha")] public int ShadowAlpha;
    [XmlAttribute("dialog_offset")] public float[] DialogOffset = [];

    /// <summary>Walks and waits by itself instead of by the three slots.</summary>
    [XmlAttribute("use_default_action")] public bool UseDefaultAction;
    [XmlAttribute("pre_action1")] public NpcAction PreAction1;
    /// <summary>
    /// None leaves the whole slot out of ActionDatas, even when its pre-action, speed or other
    /// fields are set.
    /// </summary>
    [XmlAttribute("action1")] public NpcAction NpcAction1;
    /// <summary>
    /// The first two values become X and Y; further ones are ignored.
    /// </summary>
    [XmlAttribute("action_offset1")] public float[] ActionOffSet1 = [];
    [XmlAttribute("action_distance1")] public float ActionDistance1;
    [XmlAttribute("action_speed1")] public float ActionSpeed1;
    [XmlAttribute("action_mirror1")] public bool ActionMirror1;
    [XmlAttribute("action_prob1")] public int ActionProb1;
    [XmlAttribute("pre_action2")] public NpcAction PreAction2;
    [XmlAttribute("action2")] public NpcAction NpcAction2;
    [XmlAttribute("action_offset2")] public float[] ActionOffSet2 = [];
    [XmlAttribute("action_distance2")] public float ActionDistance2;
    [XmlAttribute("action_speed2")] public float ActionSpeed2;
    [XmlAttribute("action_mirror2")] public bool ActionMirror2;
    [XmlAttribute("action_prob2")] public int ActionProb2;
    [XmlAttribute("pre_action3")] public NpcAction PreAction3;
    [XmlAttribute("action3")] public NpcAction NpcAction3;
    [XmlAttribute("action_offset3")] public float[] ActionOffSet3 = [];
    [XmlAttribute("action_distance3")] public float ActionDistance3;
    [XmlAttribute("action_speed3")] public float ActionSpeed3;
    [XmlAttribute("action_mirror3")] public bool ActionMirror3;
    [XmlAttribute("action_prob3")] public int ActionProb3;
    [XmlAttribute("normal_dialog")] public uint[] NormalDialogs = [];
    [XmlAttribute("more_dialog")] public uint[] MoreDialogs = [];
    [XmlAttribute("complete_dialog")] public uint[] CompleteDialogs = [];

    /// <summary>
    /// Keeps the slots' order but not their numbers: with slot 1 unused, index 0 holds slot 2. The
    /// list is built in one go, so a later change to a slot field shows only after CheckActionData
    /// runs again. UseDefaultAction has no influence on it.
    /// </summary>
    [XmlIgnore]
    public IReadOnlyList<ActionData> ActionDatas { get; private set; } = [];

    /// <summary>Reads the slots again.</summary>
    public void CheckActionData() => ActionDatas =
    [
        .. new ActionData[]
        {
            new(PreAction1, NpcAction1, GetOffSet(ActionOffSet1), ActionDistance1, ActionSpeed1, ActionMirror1, ActionProb1),
            new(PreAction2, NpcAction2, GetOffSet(ActionOffSet2), ActionDistance2, ActionSpeed2, ActionMirror2, ActionProb2),
            new(PreAction3, NpcAction3, GetOffSet(ActionOffSet3), ActionDistance3, ActionSpeed3, ActionMirror3, ActionProb3),
        }.Where(slot => slot.Action != NpcAction.None),
    ];

    /// <summary>
    /// With fewer than two values the offset is zero as a whole: [3] gives (0, 0) and not (3, 0),
    /// while [3, 4] gives (3, 4).
    /// </summary>
    private static Vector2 GetOffSet(float[] values) => values.Length >= 2 ? new Vector2(values[0], values[1]) : default;
}
