using System.Collections;
using Assets.GUI.ActivityAds;
using Assets.Modules.Battle;
using Assets.Modules.IAPShop;
using Assets.Modules.IAPShopPopRecord;
using Assets.Modules.Maps;
using GameCore;
using GameCore.CharactersGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Startup;
using Vyr.Story;
using Vyr.Tutorial;
using Vyr.World;

namespace Vyr.Hub;

// What comes by itself before the player has the screen: side tutorials, and the news after a login.
public sealed partial class MainScreen
{
    private const uint NoticeString = 127;

    /// <summary>The side tutorials that begin here, in their order, and the steps of the story that open them.</summary>
    private static readonly (DispersionTutorialGroup Group, SysValSetting.ID Gate)[] SideTutorials =
    [
        (DispersionTutorialGroup.Shop, SysValSetting.ID.Shop_Open_Need_MainTrigger),
        (DispersionTutorialGroup.DailyStage, SysValSetting.ID.Daily_Stage_Open_Need_MainTrigger),
        (DispersionTutorialGroup.Guild, SysValSetting.ID.Guild_Open_Need_MainTrigger),
        (DispersionTutorialGroup.MonsterPVP, SysValSetting.ID.MonsterPVP_Open_Need_MainTrigger),
    ];

    /// <summary>The next side tutorial that the player is ready for; 0 for none.</summary>
    public uint GetDispersionTutorialGroupId() => (uint)SideTutorials.FirstOrDefault(side =>
        StageExtensions.SystemOpenMainTriggerCheck(side.Gate) && !Character.HaveTFlag((int)side.Group)
        // Who comes back from the arena meets its tutorial there.
        && (side.Group != DispersionTutorialGroup.MonsterPVP || BattleManager.toTargetWnd != ToTargetWnd.Pvp)).Group;

    private void CheckDispersionTutorial() => StartRoutine(RunDispersionTutorial());

    private IEnumerator RunDispersionTutorial()
    {
        var group = GetDispersionTutorialGroupId();
        if (group == 0)
        {
            yield return CheckAfterBattleChangeWnd();
            yield break;
        }

        ShowMapMoveArea(true);
        yield return TutorialWnd.CreateSingleton(StatusAreaWnd, TutorialKind.Dispersion, group, 0, CheckDispersionTutorial);
        LoadingCanvas.SetLoad(100, 100);
    }

    /// <summary>The news come once after each login; offers whenever the player is back.</summary>
    private void ShowNews()
    {
        if (!Character.FirstShowMainScreen)
        {
            CheckIAPShopPop();
            return;
        }

        Character.FirstShowMainScreen = false;
        ShowMapMoveArea(false);
        WindowHost.Open<WebVersionBannerWnd>()?.SetAction(() =>
        {
            ShowMapMoveArea(true);
            StartRoutine(ActivityAdWnd.Create(null, CheckAlertShow));
        });
    }

    private void CheckAlertShow()
    {
        if (Character.AlertShow != 1)
        {
            CheckLeaveVillageDialog();
            return;
        }

        AlertMessage.Create(NoticeString, okFunc: () =>
        {
            Character.SendChangeStatus(ChangeDataType.SetAlertShow, "", 0);
            CheckLeaveVillageDialog();
        });
    }

    /// <summary>A player who left a village before its last talk hears it now.</summary>
    private void CheckLeaveVillageDialog()
    {
        if (Service<PlayerSetting>().CheckNextMainFlagIsLeaveVillage() is not { } flag)
            CheckIAPShopPop();
        else if (flag is { OtherEvent: OtherEventType.ShowDialog, EventValue: not 0 })
            StartRoutine(ShowLeaveVillageDialog(flag));
    }

    private void CheckIAPShopPop()
    {
        if (GData.Instance.GetService<ShopOption>() is not { } option)
        {
            EngineLog.Error($"{nameof(CheckIAPShopPop)}: can't get shop option, need check in Resources folder.");
            return;
        }

        var offers = Settings.IAPs.Where(product => product.NeedPop(
            Service<MapManager>(), Service<IAPShopManager>(), Service<IAPShopPopRecordManager>(), option.IAPPlatform, Service<ServerTimeManager>().ServerTime)).ToArray();
        if (offers.Length > 0)
            StartRoutine(IAPShopPopWnd.Create(offers));
    }

    private IEnumerator ShowLeaveVillageDialog(MainFlagSetting flag)
    {
        yield return LoadingCanvas.Cover();
        Character.SendChangeStatus(ChangeDataType.SetMainFlag, "", flag.Id);
        yield return DialogWnd.Create(flag.EventValue, TopStatusBar.Instance!.Hide, null, toSceneName: SceneName);
    }
}
