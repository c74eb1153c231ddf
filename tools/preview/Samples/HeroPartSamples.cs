/*
 * Shows small windows, cells and animations of the heroes, each by itself, and a few further
 * states of the full hero window. For a HeroPartSample, Prepare starts the game and signs the
 * player in, then Fill hands data straight to the component on the given object. The samples
 * derived from HeroWndSample let its Go load the heroes and open HeroWnd before they do their own
 * step.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.ItemsGameCore;
using HeroSpace;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;
using Vyr.Units;

namespace Vyr.Tools.Preview;

/// <summary>A small window or cell of the heroes, alone.</summary>
internal abstract class HeroPartSample : ISample
{
    protected static GameSettingContext Settings => GData.Instance.GetRequiredService<GameSettingContext>();

    /// <summary>
    /// Comes from the settings and not from the player's heroes, so no hero data has to be loaded
    /// first.
    /// </summary>
    protected static BHero Rowan => Settings.Heros.Find(10001)!.GetAsJoining(Settings);

    public void Prepare()
    {
        SampleGame.Start();
        SamplePlayer.SignIn();
    }

    public abstract void Fill(SceneObject window);
}

internal sealed class StrengthenEquipWndSample : HeroPartSample
{
    /// <summary>
    /// The equip is made on the spot with nothing but its step, so HeroEquipManager stays empty.
    /// </summary>
    public override void Fill(SceneObject window) => window.Get<StrengthenEquipWnd>()!.SetData(
        Rowan, new HeroEquipData { Step = 3 }, Settings.HeroEquips.Find(11), Settings.HeroEquips.Find(12), Rowan.xmlHero!.GetCombine(EquipClass.Weapon, Settings));
}

internal sealed class AutoLvUpWndSample : HeroPartSample
{
    /// <summary>
    /// All figures are given outright, and the callback does nothing, so confirming changes no
    /// data.
    /// </summary>
    public override void Fill(SceneObject window) => window.Get<AutoLvUpWnd>()!.SetData(
        7, 12, 340, 128450, 120450, [new ItemCnt(101, 4), new ItemCnt(102, 2)], [new ItemCnt(201, 6)], () => { });
}

internal sealed class PreviewBonusObjSample : HeroPartSample
{
    public override void Fill(SceneObject window)
    {
        var cell = window.Get<PreviewBonusObj>()!;
        // Needs skill 9011 to have at least one such bonus. The data goes in before ShowTip, which
        // has nothing to tell without it.
        cell.SetData(Settings.Skills.Find(9011)!.DmgThenBonusDataS[0], isBonusThenDmg: false);
        cell.ShowTip();
    }
}

internal sealed class AwakeningAnimSample : HeroPartSample
{
    public override void Fill(SceneObject window)
    {
    }
}

internal sealed class FeedLvUpAnimSample : HeroPartSample
{
    public override void Fill(SceneObject window) => window.Active = true;
}

internal sealed class HeroTalkSample : HeroWndSample
{
    protected override HeroFunctionPage.PageType Page => HeroFunctionPage.PageType.Strengthen;

    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        HeroWnd.Instance!.Object.Find("InteractiveBtn")!.Get<Button>()!.Click();
    }
}

internal sealed class BusyHeroesSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        // Takes away the window that the base opened, so the picker stands alone; the loaded
        // heroes stay.
        HeroWnd.Instance!.Object.Destroy();
        var picker = WindowHost.Open<AlertSelectHero>()!;
        picker.ReturnBtnText = "Choose a hero";
        // At most seven heroes are loaded, so skipping three passes on four ids at most.
        picker.UpdatePage([.. OwnedHeroes.GetAll().Skip(3).Select(hero => hero.Id)]);
    }
}

internal sealed class BadgeSkillTipSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        SelectBadgeWnd.Create(OwnedHeroes.GetAll().First(hero => hero.uHeroID == 10005), 1);
        // Gives the new window a step before its list is searched for a cell.
        Loop.Step();
        WindowHost.Find<SelectBadgeWnd>()!.Object.GetBelow<AbleListObj>()!.Get<Button>()!.Click();
    }
}
