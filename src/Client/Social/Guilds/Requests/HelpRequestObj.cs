/*
 * Shows one giver with head, name and amount given, joining the character data with the amounts
 * that HelpRequestListWnd looked up.
 */
using GameCore;
using GameCore.CharactersGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>Somebody who has given fragments.</summary>
public sealed class HelpRequestObj : GameComponent
{
    private const uint GaveString = 4107;

    [Wired] private MemberPic Head = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text HelpCnt = null!;

    /// <param name="counts">By the text of the giver's id.</param>
    public void SetData(IReadOnlyDictionary<string, uint> counts, CharacterData giver)
    {
        Head.SetData(giver.Id, giver.SetHeroSettingId, giver.Level);
        Name.Content = giver.Name;
        // The ids have to be in the same text form as the keys. A giver without an amount stays in
        // the list with an empty text, and an error is logged.
        HelpCnt.Content = counts.TryGetValue($"{giver.Id}", out var count) ? Settings.Strings.Format(GaveString, count) : "";
        if (HelpCnt.Content == "")
            EngineLog.Error("not have match id ");
    }
}
