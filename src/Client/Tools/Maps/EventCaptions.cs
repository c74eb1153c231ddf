/*
 * Chooses the texts of the map editor's event panel from an event's type, condition and side.
 * OfNewType and OfNewCondition serve the panel's buttons, while Of serves an event on the board
 * and words some captions differently. All of them end in OfCell, for events that lie on a cell,
 * or in OfArrival, for those that bring a unit. Fields has five entries in both cases, in the
 * order in which the panel shows them.
 */
using Assets.Modules.Battle;
using static Assets.Modules.Battle.BattleEventPos;

namespace Vyr.Tools;

/// <summary>What the map editor's event panel says, which depends on the kind of event.</summary>
/// <param name="Fields">Before the condition's button, and before each of the four parameters.</param>
/// <param name="Meaning">For those who can't read the others.</param>
internal sealed record EventCaptions(string Type, string Condition, string[] Fields, string Meaning)
{
    private const string Unused = "無用", Rate = "比例(0~100)", Rounds = "回合數";

    private const string CellMeaning =
        "For the party (我方用), the enemies (敵方用) or both (共用). The boxes: a number of your own; what lies there, from " +
        "battle_obj.xml (1 a goal, 101 a chest); a chest's contents, from special_value.xml; its chance in %, 0 for always.";

    /// <summary>
    /// Continues the sentence that OfArrival begins with who comes, so it starts in lower case and
    /// has no full stop, like the other moments.
    /// </summary>
    private const string InRound = "in the round of the first box; 0: from the start";

    /// <summary>
    /// Any side other than the first two reads as shared.
    /// </summary>
    public static string NameOf(EvensPosForce side) => side switch { EvensPosForce.ForPlayer => "我方用", EvensPosForce.ForEnemy => "敵方用", _ => "共用" };

    /// <summary>After a step of the type's button.</summary>
    public static EventCaptions OfNewType(EventType type) =>
        type == EventType.EventPos ? OfCell(EvensPosForce.ForPlayer, "戰鬥物件ID", "特殊道具ID") : OfArrival(type, Rounds, Rounds, InRound);

    /// <summary>After a step of the condition's button.</summary>
    public static EventCaptions OfNewCondition(EventType type, EventCondition condition) => condition switch
    {
        EventCondition.AllEnemyNum => OfArrival(type, "敵方數量低於", "數量", "when fewer enemies are left"),
        EventCondition.AllPlayerNum => OfArrival(type, "我方數量低於", "數量", "when fewer of the party are left"),
        EventCondition.EnemyHPRate => OfArrival(type, "某敵人血量低於", Rate, BelowHp("an enemy", "enemy.xml"), "目標(敵方資訊表"),
        EventCondition.PlayerEnemyHpRate => OfArrival(type, "某我方NPC血量低於", Rate, BelowHp("a guest", "enemy.xml"), "目標我方(敵方資訊表"),
        EventCondition.PlayerHeroHpRate => OfArrival(type, "某我方英雄血量低於", Rate, BelowHp("a hero", "hero.xml"), "目標我方(英雄表"),
        EventCondition.ForID => OfArrival(type, "戰鬥接觸表呼叫", "事件ID", "when a row of battle_event.xml calls the number"),
        _ => OfArrival(type, Rounds, "回合", InRound),
    };

    /// <summary>For an event that lies on the board.</summary>
    public static EventCaptions Of(BattleEventPos shown) => (shown.cEventType, shown.cEventCondition) switch
    {
        (EventType.EventPos, _) => OfCell(shown.cEvensPosForce, "物件編號", "特殊道具編號"),
        (EventType.Add_BattleObj, _) => OfCell(shown.cEvensPosForce, "物件編號", "特殊道具編號") with { Type = "Object" },
        (var type, EventCondition.EnemyHPRate) => OfArrival(type, "某敵人HP低於", Rate, BelowHp("an enemy", "enemy.xml"), "目標敵人"),
        (var type, EventCondition.PlayerEnemyHpRate or EventCondition.PlayerHeroHpRate) =>
            OfNewCondition(type, shown.cEventCondition) with { Condition = "某我方HP低於" },
        var (type, condition) => OfNewCondition(type, condition),
    };

    /// <summary>
    /// Speaks of the third box because OfArrival puts the watched unit there; if the fields change
    /// places, this text must follow.
    /// </summary>
    private static string BelowHp(string whom, string table) => $"when {whom}, the third box's row of {table}, has fewer HP in %";

    /// <summary>
    /// The condition's button shows the side here. The names of thing and item are passed in,
    /// because a new event and one on the board word them differently.
    /// </summary>
    private static EventCaptions OfCell(EvensPosForce side, string thing, string item) =>
        new("事件座標", NameOf(side), ["敵我", "自訂事件ID", thing, item, "機率(滿為100)"], CellMeaning);

    /// <summary>
    /// For Enemy_Reinforce with a new type's round condition, the fields read 條件, 回合數, 增援角色ID, 無用,
    /// 無用: the round, who comes, and two boxes without use. Only the conditions on a single unit's
    /// HP pass a caption for watched.
    /// </summary>
    private static EventCaptions OfArrival(EventType type, string condition, string value, string moment, string watched = Unused)
    {
        // Each type but the two named ones is captioned as a third side, so cell events must go to
        // OfCell before they get here.
        var (caption, who) = type switch
        {
            EventType.Player_Reinforce => ("我方增援", "A friend"),
            EventType.Enemy_Reinforce => ("敵方增援", "An enemy"),
            _ => ("Third side", "A third side"),
        };
        return new(caption, condition, ["條件", value, "增援角色ID", watched, Unused], $"{who} comes {moment}. The second box says who: a row of enemy.xml.");
    }
}
