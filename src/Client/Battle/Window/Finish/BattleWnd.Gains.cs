/*
 * Shows the rewards of a victory one window after another: first the items and monsters, then a
 * level-up if there was one. Each window holds the routine until it is gone, so a caller that
 * waits for ShowGains goes on only afterwards.
 */
using System.Collections;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace BattleSpace;

// What a victory has brought, where no result screen tells it.
public sealed partial class BattleWnd
{
    private const uint PartyExpString = 5103;

    /// <summary>Ends when the player has seen it all; at once if there is nothing.</summary>
    private static IEnumerator ShowGains(M2C_BattleFinish receive)
    {
        // Items with the same id are merged: counts of 2 and 3 become one box of 5. Monsters keep
        // a box each, even if two are alike.
        GetItemBoxData[] gains =
        [
            .. ResultScreens.RewardsOf(receive).GroupBy(item => item.ItemId, (id, same) => new GetItemBoxData { SettingId = id, Amount = (uint)same.Sum(item => item.Count) }),
            .. (receive.GetNewMonsters ?? []).Select(monster => new GetItemBoxData { Type = GetItemBoxData.GetItemDataType.Monster, SettingId = monster, Amount = 1 }),
        ];
        if (gains.Length > 0 && WindowHost.Open<AlertRewardList>() is { } list)
        {
            list.SetData(gains);
            list.Note = Settings.Strings.Format(PartyExpString, receive.GetHeroExp);
            yield return Wait.While(() => list.Alive());
        }

        if (receive is { OldCharacterData.Level: var before, UpdateCharacterData.Level: var after } && after > before)
        {
            var news = PlayerLvUpWnd.Create(null, before, after, null);
            yield return Wait.While(() => news.Alive());
        }
    }
}
