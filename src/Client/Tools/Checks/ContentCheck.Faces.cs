/*
 * Gathers who asks which hero for which face, and tells of those that the hero's row lacks.
 * FindLostExpressions puts the asks of tables before those in _faces, which must be filled before
 * the result is read, since the query runs only then. It passes over undefined faces and heroes
 * without a row, and groups the rest by hero and face. Three askers for one face give one line
 * with the first of them and "(And 2 more.)".
 */
using GameCore.HerosGameCore;
using Vyr.Units;

namespace Vyr.Tools;

/// <remarks>The faces that heroes are to make, and that their rows don't have.</remarks>
public sealed partial class ContentCheck
{
    /// <summary>Who asks a hero for a face.</summary>
    private readonly List<(uint Hero, ExpressionType Face, string Asker)> _faces = [];

    /// <returns>Each face once: dozens of steps may ask for it.</returns>
    private IEnumerable<string> FindLostExpressions() =>
        from ask in AsksOfRows().Concat(_faces)
        where Enum.IsDefined(ask.Face) && settings.Heros.Find(ask.Hero) is { } hero && hero.FindExpression(ask.Face) == null
        group ask.Asker by (ask.Hero, ask.Face) into askers
        let others = askers.Skip(1).Any() ? $" (And {askers.Count() - 1} more.)" : ""
        select $"hero.xml #{askers.Key.Hero}: there is no expression_type {askers.Key.Face}, and {askers.First()} asks for it.{others}";

    /// <summary>
    /// A hero without any expression groups isn't asked for the faces in its own fields, but other
    /// rows may still ask it. Numbers here may belong to no hero, as FindLostExpressions drops
    /// those. The three asks of a weekly activity bear the same name, and still count one by one
    /// when they want the same face.
    /// </summary>
    private IEnumerable<(uint Hero, ExpressionType Face, string Asker)> AsksOfRows() =>
    [
        .. from hero in settings.Heros
           where hero.ExpressionGroups.Length > 0
           from ask in ((ExpressionType Face, string Field)[])
           [
               (hero.DrawExpression, "draw_expression"), (hero.ExceedExpression, "exceed_expression"), (hero.TalkExpression1, "talk_expression1"),
               (hero.TalkExpression2, "talk_expression2"), (hero.TalkExpression3, "talk_expression3"), (hero.TalkExpression4, "talk_expression4"),
               (hero.TalkExpression5, "talk_expression5"), (hero.MoreExpression1, "more_expression1"), (hero.MoreExpression2, "more_expression2"),
           ]
           select (hero.Id, ask.Face, $"its {ask.Field}"),
        .. settings.TutorialS.Select(step => (step.HeroPic, step.Expression, $"tutorial.xml #{step.Id}")),
        .. settings.ActivityLoginGift.Select(gift => (gift.CharacterId, gift.CharacterExpression, $"activity_login_gift.xml #{gift.Id}")),
        .. settings.ActivityShopSets.Select(shop => (shop.HeroPic, shop.Expression, $"activity_shop_set.xml #{shop.Id}")),
        .. settings.WeeklyActivitys.SelectMany(activity => new[]
        {
            (activity.CharacterSdPic, activity.CharacterExpression, $"weekly_activity_table.xml #{activity.Id}"),
            (activity.LevelSd, activity.LevelCharacteExpression, $"weekly_activity_table.xml #{activity.Id}"),
            (activity.RewardSd, activity.RewardExpression, $"weekly_activity_table.xml #{activity.Id}"),
        }),
    ];
}
