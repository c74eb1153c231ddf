using Assets.Modules.Characters;
using Assets.Modules.Quests;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Quests;

namespace MapSpace;

// The quests that somebody has to do with, and the mark over the head.
public sealed partial class VillageNpc
{
    private static readonly GraphicEffect UnderWay = new() { Grey = 1 };

    [Wired] private SceneObject Quest = null!;
    [Wired] private Image QuestStatusPic = null!;

    private readonly QuestManager _quests = Service<QuestManager>();

    /// <summary>Those that the player can be given.</summary>
    public List<QuestSetting> AcceptQuests { get; private set; } = [];

    /// <summary>Those that the player holds or has held, and that are reported here.</summary>
    public Dictionary<QuestSetting, QuestData> FinishQuests { get; private set; } = [];

    /// <summary>The unfinished ones that ask for a talk here.</summary>
    public Dictionary<QuestSetting, QuestData> TalkQuests { get; private set; } = [];

    /// <summary>A talk here brings one of them on.</summary>
    public bool IsTalkAwaited => TalkQuests.Any(entry =>
        entry.Value.Step == QuestData.Status.RECEIVE
        && entry.Key.IsOpen(Service<ServerTimeManager>().ServerTime) && Service<QuestJudge>().Counts(entry.Key));

    /// <summary>What a talk is about, as the mark says: a report comes before an offer, and both before what is under way.</summary>
    public QuestSetting? FirstOpenQuest => FinishQuests.FirstOrDefault(entry => entry.Value.Step == QuestData.Status.COMPLETE).Key
        ?? AcceptQuests.FirstOrDefault() ?? FinishQuests.FirstOrDefault(entry => entry.Value.Step != QuestData.Status.FINISH).Key;

    public bool IsHaveQuest => FirstOpenQuest != null;

    public uint GetSomeOneTalkNpcQuestVillageDialog() =>
        TalkQuests.FirstOrDefault(entry => entry.Value.Step == QuestData.Status.RECEIVE).Key?.FinishTarget2 ?? 0;

    public void ShowMark(bool mayShow) => Quest.Active = mayShow && IsHaveQuest;

    public void UpdateQuestWithoutSetIcon()
    {
        var now = Service<ServerTimeManager>().ServerTime;
        AcceptQuests = [.. Own(Settings.AcceptNpcGroups).Where(quest =>
            quest.IsOpen(now) && _quests.GetQuestData(quest.Id) == null && _quests.MeetsPreConditions(Service<Character>(), quest))];
        FinishQuests = Held(Settings.FinishNpcGroups).ToDictionary();
        TalkQuests = Held(Settings.TalkWithNpcGroups).Where(entry => entry.Record.Step != QuestData.Status.FINISH).ToDictionary();

        var ready = FinishQuests.FirstOrDefault(entry => entry.Value.Step == QuestData.Status.COMPLETE).Key;
        var isUnderWay = ready == null && AcceptQuests.Count == 0 && FinishQuests.Values.Any(record => record.Step == QuestData.Status.RECEIVE);
        QuestStatusPic.Effect = isUnderWay ? UnderWay : null;
        QuestStatusPic.Load(
            ready is { EndDialog: not 0 } ? QuestMarks.ReportWithStory
            : ready != null || isUnderWay ? QuestMarks.Report
            : (AcceptQuests is [var only] ? QuestMarks.Of(only.QuestType) : null) ?? QuestMarks.Talk);
    }

    private List<QuestSetting> Own(Dictionary<uint, List<QuestSetting>> groups) => groups.GetValueOrDefault(npcObj.Id) ?? [];

    private IEnumerable<(QuestSetting Quest, QuestData Record)> Held(Dictionary<uint, List<QuestSetting>> groups)
    {
        foreach (var quest in Own(groups))
        {
            if (_quests.GetQuestData(quest.Id) is { } record)
                yield return (quest, record);
        }
    }
}
