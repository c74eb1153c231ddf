/*
 * Connects the room's buttons to the hero, monster, warehouse and option windows, and places the
 * hero's figure in the room. Each button ends in Enter, which checks the system's switch, asks the
 * main screen to move left and only then opens the window. OnStart sets the blocks over the
 * buttons once, from the same switches that Enter checks through SystemGate at each press.
 */
using Assets.Modules.Characters;
using GameCore.ServerValuesGameCore;
using HeroSpace;
using ItemSpace;
using MonsterSpace;
using SettingSpace;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Hub;

/// <summary>The room on the left page: the face hero at home, and the ways to what the player owns.</summary>
public sealed class RoomWnd : GameComponent
{
    [Wired] private Button HeroBtn = null!;
    [Wired] private SceneObject HeroBtnBlock = null!;
    [Wired] private Button MonsterBtn = null!;
    [Wired] private SceneObject MonsterBtnBlock = null!;
    [Wired] private Button FusionBtn = null!;
    [Wired] private SceneObject FusionBtnBlock = null!;
    [Wired] private Button WarehouseBtn = null!;
    [Wired] private SceneObject WarehouseBtnBlock = null!;
    [Wired] private Button OptionBtn = null!;
    [Wired] private SceneObject OptionBtnBlock = null!;
    [Wired] private SceneObject SpineArea = null!;
    [Wired] private Template HeroSpineObjPrefab = null!;
    [Wired(".")] private TweenAlpha Fade = null!;

    public void OpenHeroWnd() => Enter(ServerSwitchData.Type.HeroSystem, () => HeroWnd.Open());

    /// <summary>
    /// Both the monster and the fusion button come here; the flag passes on which of them was
    /// pressed.
    /// </summary>
    public void OpenMonsterWnd(bool openFusionPage) =>
        Enter(ServerSwitchData.Type.MonsterSystem, () => MonsterWnd.Open(openFusionPage));

    public void OpenWarehouseWnd() => Enter(ServerSwitchData.Type.ItemSystem, WarehouseWnd.Open);

    public void OpenOptionWnd() => Enter(ServerSwitchData.Type.SettingSystem, OptionWnd.Open);

    protected override void OnStart()
    {
        HeroBtn.Clicked = OpenHeroWnd;
        MonsterBtn.Clicked = () => OpenMonsterWnd(false);
        FusionBtn.Clicked = () => OpenMonsterWnd(true);
        WarehouseBtn.Clicked = OpenWarehouseWnd;
        OptionBtn.Clicked = OpenOptionWnd;
        HeroBtnBlock.Active = SystemGate.IsClosed(ServerSwitchData.Type.HeroSystem);
        // Fusion has no switch of its own, so one closed monster system blocks both buttons.
        MonsterBtnBlock.Active = FusionBtnBlock.Active = SystemGate.IsClosed(ServerSwitchData.Type.MonsterSystem);
        WarehouseBtnBlock.Active = SystemGate.IsClosed(ServerSwitchData.Type.ItemSystem);
        OptionBtnBlock.Active = SystemGate.IsClosed(ServerSwitchData.Type.SettingSystem);
        Fade.ResetToPlay();
        var hero = HeroSpineObjPrefab.Copy<HeroSpineObj>(SpineArea);
        // The copy takes the layer of the area that holds it.
        hero.Object.SetLayer(SpineArea.Layer);
        hero.SetData(Service<Character>().SetHeroSettingId);
    }

    /// <summary>Opens a window over the map and goes there.</summary>
    private static void Enter(ServerSwitchData.Type system, Action openWindow)
    {
        // The order matters: MoveLeft starts the move, so it is called only after the gate has
        // agreed and a screen exists. If it returns false, no window opens.
        if (SystemGate.MayEnter(system) && MainScreen.Instance is { } screen && screen.MoveLeft(bDotCloseReturn: true))
            openWindow();
    }
}
