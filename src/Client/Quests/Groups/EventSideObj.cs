/*
 * Fills one panel from the event's settings alone, without the player's progress, which is why the
 * awards are passed as not reached and without a stamp.
 */
using GameCore.MultiQuestGroupGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Quests;

/// <summary>One side of an event, as it is offered: who leads it, what it asks and what it pays.</summary>
public sealed class EventSideObj : GameComponent
{
    private const int MostQuests = 4;

    [Wired] private Image Leader = null!;
    [Wired] private Text SideName = null!;
    [Wired] private Text Quests = null!;
    [Wired] private CellGroup Awards = null!;

    public void SetData(MultiQuestGroupSetting side)
    {
        Leader.Load(Settings.Heros.Find(side.UseHeroId)?.IconPath());
        SideName.Content = side.XmlName;
        // Days without quests, unknown quests and those without a condition text drop out here,
        // before the limit is applied, so they take up no line.
        string[] asks =
        [
            .. (side.DateMultiQuests ?? []).SelectMany(day => day.QuestInfos ?? [])
                .Select(info => Settings.Quests.Find(info.QuestId)?.QuestConditionStr).OfType<string>(),
        ];
        // Six conditions give four lines with the dots after the fourth; exactly four give no
        // dots.
        Quests.Content = string.Join('\n', asks.Take(MostQuests).Select(ask => $"· {ask}")) + (asks.Length > MostQuests ? " …" : "");
        Awards.Show<MultiQuestAward, MultiQuestGroupAward>(side.Awards, (cell, award) => cell.SetData(award, isReached: false, stamp: null));
    }
}
