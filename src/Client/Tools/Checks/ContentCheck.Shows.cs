using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Runtime;

namespace Vyr.Tools;

/// <remarks>The talks and closing shows that rows of the tables name.</remarks>
public sealed partial class ContentCheck
{
    private IEnumerable<string> FindLostTalks() =>
    [
        .. LostTalks("battle_event.xml", settings.BattleEvents.SelectMany(row => new[] { (row.Id, $"{row.BeforeDialog}"), (row.Id, $"{row.AfterDialog}") })),
        .. LostTalks("main_flag.xml", settings.MainFlag.Select(step => (step.Id, step.OtherEvent == OtherEventType.ShowDialog ? $"{step.EventValue}" : ""))),
        .. LostTalks("quest.xml", settings.Quests.Select(quest => (quest.Id, $"{quest.EndDialog}"))),
        .. LostTalks("review.xml", settings.ReviewS.SelectMany(chapter => chapter.GroupObjs.Select(story => (chapter.Id, $"{story.PlayReviewId}")))),
        .. LostTalks("stage.xml", settings.Stages.SelectMany(stage => new[] { (stage.Id, stage.firstOpenTalk), (stage.Id, stage.firstPassTalk) })),
    ];

    private static IEnumerable<string> LostTalks(string table, IEnumerable<(uint Row, string Talk)> talks) =>
        from named in talks
        where named.Talk is not ("" or "0") && !Asset.Exists<TextAsset>($"{Constants.DIALOGVYR_PATH}{named.Talk}.txt")
        select $"{table} #{named.Row}: there is no talk {named.Talk}.";

    private IEnumerable<string> FindLostShows() =>
        from dungeon in settings.Dungeons
        let show = $"GUI/Perform/Dungeon/{dungeon.ClearAnim}/DungeonClear_{dungeon.ClearAnim}"
        where dungeon.ClearAnim != "" && !Asset.Exists<Template>(show)
        select $"dungeon.xml #{dungeon.Id}: there is no closing show {show}.";
}
