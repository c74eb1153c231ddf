/*
 * Fills the page of reached goals and belongings from the player's character, guild, stages, coins
 * and heroes. ShowDetail is the entry: it runs when the window is created and again when mail
 * gifts are claimed, so it has to overwrite each value and stay repeatable. It leaves the stage
 * counts to StageProgress and the coin lines to ShowCurrencies.
 */
using Assets.Modules.Coins;
using Assets.Modules.Guilds;
using Assets.Modules.Heros;
using Assets.Modules.Maps;
using GameCore;
using GameCore.ItemsGameCore;
using HeroSpace;
using Vyr.Engine;
using Vyr.Units;
using static GameCore.ItemsGameCore.ItemDefine;

namespace Vyr.Social;

// What the player has reached and owns.
public sealed partial class AccountDetailWnd
{
    private const uint FreeString = 3303;
    private const uint PaidString = 3304;
    private const uint NoGuildString = 3311;

    [Wired] private DigitImages LVNumObjAnchor = null!;
    [Wired] private Text NameValue = null!;
    [Wired] private Slider ExpBar = null!;
    [Wired] private Text ExpValue = null!;
    [Wired] private ProfileLine TotalPowerValue = null!;
    [Wired] private ProfileLine NowGuildValue = null!;
    [Wired] private ProfileLine EasyModeSRankValue = null!;
    [Wired] private ProfileLine HardModeSRankValue = null!;
    [Wired] private ProfileLine ClearValue = null!;
    [Wired] private ProfileLine PayPointValue = null!;
    [Wired] private ProfileLine FreePointValue = null!;
    [Wired] private ProfileLine MoneyValue = null!;
    [Wired] private ProfileLine PvpCoinValue = null!;
    [Wired] private ProfileLine GuildCoinValue = null!;
    [Wired] private ProfileLine SoulCoinValue = null!;
    [Wired] private Text UIDValue = null!;
    [Wired] private Button UIDCopyBtn = null!;

    private void ShowDetail()
    {
        LVNumObjAnchor.Show(Character.Level);
        NameValue.Content = Character.Name;
        // The row of the next level holds the experience to reach. At level 10 with 125 points and
        // 500 in row 11, the text is "125/500" and the bar stands at 0.25. A missing row or a zero
        // gives "--/--" and an empty bar, which also keeps the division below away from zero.
        var next = Settings.Exps.Find((uint)Character.Level + 1)?.CharExp ?? 0;
        ExpValue.Content = next > 0 ? $"{Character.Exp}/{next}" : "--/--";
        ExpBar.SetSilently(next > 0 ? (float)Character.Exp / next : 0);
        TotalPowerValue.Content = $"{GetTotalPower()}";
        NowGuildValue.Content = Service<GuildManager>().GetSelfGuild()?.Name ?? Settings.GetString(NoGuildString);
        // Records of unknown stages are logged and count towards none of the three shares.
        var progress = StageProgress.Of(
            Service<MapManager>().GetAll(), Settings, id => EngineLog.Warning($"This Stage Now Is Null : {id}"));
        (EasyModeSRankValue.Content, HardModeSRankValue.Content, ClearValue.Content) = (progress.Easy, progress.Hard, progress.Cleared);
        ShowCurrencies(Service<CoinManager>());
        UIDValue.Content = Character.InviteId;
        UIDCopyBtn.Clicked = () => Service<PlatformNative>().SetClipboard(Character.InviteId);
    }

    private void ShowCurrencies(CoinManager coins)
    {
        // Paid and free points share one item, so only the string in brackets tells the two lines
        // apart.
        PayPointValue.SetItem(Item(ItemID.Point), Settings.GetString(PaidString));
        PayPointValue.Content = $"{coins.Point:N0}";
        FreePointValue.SetItem(Item(ItemID.Point), Settings.GetString(FreeString));
        FreePointValue.Content = $"{coins.FreePoint:N0}";
        MoneyValue.SetItem(Item(ItemID.Money));
        MoneyValue.Content = $"{coins.Money:N0}";
        PvpCoinValue.SetItem(Item(ItemID.PvpCoin));
        PvpCoinValue.Content = $"{coins.PvpCoin}";
        GuildCoinValue.SetItem(Item(ItemID.GuildCoin));
        GuildCoinValue.Content = $"{coins.GuildCoin}";
        SoulCoinValue.SetItem(Item(ItemID.SoulCoin));
        SoulCoinValue.Content = $"{coins.SoulCoin}";
    }

    /// <summary>
    /// Null for a currency without a settings row; SetItem then hides the line, and the amount
    /// written afterwards stays unseen.
    /// </summary>
    private ItemSetting? Item(ItemID id) => Settings.Items.Find((uint)id);

    /// <summary>The power of all heroes together; of two that are the same one counts.</summary>
    private int GetTotalPower()
    {
        // A lookup accepts several records of one hero, where a dictionary would throw; First then
        // picks the earliest in the manager's order. The walk goes over the settings, so a record
        // whose hero has no row adds nothing.
        var records = Service<HeroManager>().GetAll().ToLookup(record => record.SettingId);
        return Settings.Heros
            .Where(row => records.Contains(row.Id))
            .Select(row => OwnedHeroes.Build(records[row.Id].First()))
            .Where(hero => hero.bExist)
            .Sum(hero => hero.HeroPower(Settings));
    }
}
