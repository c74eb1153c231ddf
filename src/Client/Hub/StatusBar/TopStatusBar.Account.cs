/*
 * Shows the player's face, name, level, experience, fatigue and currencies in the status bar.
 * StartAccount draws each value once and listens for its changes, so the same methods serve the
 * first drawing and later ones. OnCharacterDataChanged also redraws the fatigue, whose maximum
 * depends on the level.
 */
using GameCore.CharactersGameCore;
using Vyr.Engine;
using Vyr.SignIn;
using Vyr.Units;

namespace Vyr.Hub;

// Who plays, and what they own.
public sealed partial class TopStatusBar
{
    [Wired] private Text AccountName = null!;
    [Wired] private Slider AccountExpPic = null!;
    [Wired] private DigitImages LVNumObjAnchor = null!;
    [Wired] private Image AccountHeroPic = null!;
    [Wired] private Slider AccountApPic = null!;
    [Wired] private Text APValue = null!;
    [Wired] private Text ResTotalPoint = null!;
    [Wired] private Text ResMoney = null!;

    /// <summary>
    /// The pair last written to APValue; null until the first call, which therefore always writes
    /// the text.
    /// </summary>
    private (int Now, int Max)? AP;

    /// <summary>Shows the head of the hero that the player has chosen as a face.</summary>
    public void UpdateMainHero() =>
        AccountHeroPic.Load(Settings.Heros.Find(Character.SetHeroSettingId)?.Icon2Path());

    private void StartAccount()
    {
        UpdateMainHero();
        Listen(Character.MainHeroChanged, UpdateMainHero);
        UpdatePoint();
        Listen(CoinManager.UpdateCoinAction, UpdatePoint);
        Listen(Service<Reconnector>().Restored, UpdatePoint);
        OnCharacterDataChanged(Character);
        Listen(Character.DataChanged, OnCharacterDataChanged);
        Listen(FatigueManager.UpdateFatigueAction, UpdateFatigueBar);
    }

    private void UpdatePoint()
    {
        ResTotalPoint.Content = $"{CoinManager.TotalHavePoint:N0}";
        ResMoney.Content = $"{CoinManager.Money:N0}";
    }

    private void OnCharacterDataChanged(ICharacterBase character)
    {
        AccountName.Content = character.Name;
        LVNumObjAnchor.Show(character.Level);
        UpdateFatigueBar();
        // The next level's row gives the full length: 50 of 200 fills a quarter. Without such a
        // row, or with zero in it, the bar stays empty and nothing is divided by zero.
        AccountExpPic.Value = Settings.Exps.Find((uint)character.Level + 1) is { CharExp: > 0 } next ? (float)character.Exp / next.CharExp : 0;
        CheckMailBtn();
    }

    private void UpdateFatigueBar()
    {
        var max = FatigueManager.GetMaxAP(Character.Level);
        var now = FatigueManager.GetNowAP(ServerTimeManager.ServerTime, max);
        // A maximum below 1 shows a full bar instead of dividing by zero.
        AccountApPic.Value = max < 1 ? 1 : (float)now / max;
        if ((now, max) == AP)
            return;
        AP = (now, max);
        APValue.Content = $"{now}/{max}";
    }
}
