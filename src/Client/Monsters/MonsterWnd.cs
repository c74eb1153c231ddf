using Assets.Modules.Battle;
using Assets.Modules.Monsters;
using Assets.Modules.Pvp;
using GameCore;
using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
using GameCore.ServerValuesGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.World;

namespace MonsterSpace;

/// <summary>The player's monsters: their list, a page on which one of them grows, and fusion. One of the three is shown at a time.</summary>
[Window("GUI/Monster/MonsterWnd")]
public sealed partial class MonsterWnd : MapWindow
{
    private const uint TitleString = 163;
    private const uint OneMonsterString = 2298;
    private const uint NoMonstersString = 2325;
    private const uint MonsterHelp = 9303;
    private const uint FusionHelp = 9309;
    private const uint ListHelp = 9311;

    [Wired] private SelectMonsterWnd MonsterList = null!;
    [Wired] private MonsterFunctionPage MonsterFunctionPage = null!;
    [Wired] private DescriptArea DescriptArea = null!;

    private readonly MonsterManager m_MonsterManager = Service<MonsterManager>();

    /// <summary>The open window.</summary>
    public static MonsterWnd? Instance => WindowHost.Find<MonsterWnd>();

    /// <summary>Those who defend the player in the arena.</summary>
    public MonsterPvpPartyData[] Defenders { get; private set; } = [];

    protected override string BarTitle => Settings.GetString(MonsterFunctionPage.Object.Active ? OneMonsterString : TitleString);

    /// <summary>The first result of a fusion that still waits for the choice of its skills.</summary>
    private MonsterData? Unfinished => m_MonsterManager.GetAll().FirstOrDefault(monster => monster.State == (byte)MonsterData.MonsterState.OnFusion);

    /// <summary>Opens over the map, if the server allows it. One that is open already begins anew.</summary>
    /// <param name="pageType">The tab to open for the first monster, or none to begin with the list.</param>
    public static void Open(bool openFusionPage = false, MonsterFunctionPage.PageType pageType = MonsterFunctionPage.PageType.None)
    {
        if (!SystemGate.MayEnter(ServerSwitchData.Type.MonsterSystem))
            return;
        Instance?.Object.Destroy();
        WindowHost.Open<MonsterWnd>()?.Initialize(openFusionPage, pageType);
    }

    /// <summary>Those that the list shows, in its order.</summary>
    public static List<BHero> GetMonsters() => OwnedMonsters.Arrange(OwnedMonsters.GetAll());

    /// <summary>Shows what the records say now.</summary>
    public void UpdatePage()
    {
        if (MonsterList.Object.Active)
            RefreshList();
        if (MonsterFunctionPage.Object.Active && !MonsterFunctionPage.UpdateMonster(GetMonsters()))
            ShowList();
        WindowHost.Find<MonsterDetailWnd>()?.UpdatePage();
    }

    /// <summary>From the monster back to the list, and from anywhere else out of the window.</summary>
    public override void Close()
    {
        if (!MonsterFunctionPage.Object.Active)
        {
            base.Close();
            return;
        }

        ShowList();
        MonsterList.Reveal(MonsterFunctionPage.SelectMonster?.Id);
    }

    protected override void OnCreated()
    {
        MonsterList.OnClickMonsterObj = monster => MonsterList.Hide(() => ShowMonster(monster.Id));
        MonsterList.OnClickReturn = () => MonsterList.Hide(Object.Destroy);
        MonsterList.OnLongPressMonsterObj = MonsterDetailWnd.Create;
        MonsterList.OnClickConfirmBtn = () => AskToRelease([.. MonsterList.OnSelectLists]);
        MonsterFunctionPage.OnClickReleaseBtn = monster => AskToRelease([monster]);
        MonsterFunctionPage.OnClickFusionBtn = monster =>
        {
            MonsterFunctionPage.Object.Active = false;
            ClickOnFusionBtn(monster);
        };
        DescriptArea.CloseAction = OfferHelp;
        StartFusion();
        Subscribe();
        FindDefenders();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        OfferHelp();
    }

    protected override void OnDisabled()
    {
        TopStatusBar.Instance.OrNone()?.ClearHelpAction();
        base.OnDisabled();
    }

    private void Initialize(bool openFusionPage, MonsterFunctionPage.PageType pageType)
    {
        if (Unfinished != null || !OwnedMonsters.GetAll().Any())
        {
            ShowList();
            TellOfUnfinished();
        }
        else if (openFusionPage)
        {
            OpenFromRoom();
        }
        else if (pageType != MonsterFunctionPage.PageType.None && GetMonsters().Concat(OwnedMonsters.GetAll()).FirstOrDefault() is { } first)
        {
            ShowMonster(first.Id, pageType);
        }
        else
        {
            ShowList();
        }
    }

    /// <summary>Shows the list in place of any other page.</summary>
    private void ShowList()
    {
        MonsterFunctionPage.Object.Active = FusionPage.Object.Active = DescriptArea.Object.Active = false;
        OfferHelp();
        MonsterList.Object.Active = true;
        RefreshList();
    }

    private void RefreshList()
    {
        MonsterList.Refresh();
        // A filter that lets nobody pass is no reason to leave: it could never be changed again.
        if (Unfinished != null || OwnedMonsters.GetAll().Any())
            return;
        if (WindowHost.Find<AlertRewardList>() is { } rewards)
            rewards.ClickAction = SendAway;
        else
            SendAway();

        void SendAway() => AlertMessage.Create(NoMonstersString, okFunc: () => this.OrNone()?.Object.Destroy());
    }

    /// <summary>Shows a monster in place of any other page; the list if it is gone.</summary>
    private void ShowMonster(Guid id, MonsterFunctionPage.PageType page = MonsterFunctionPage.PageType.None)
    {
        if (OwnedMonsters.Find(id) is not { } monster)
        {
            ShowList();
            return;
        }

        MonsterList.Object.Active = FusionPage.Object.Active = false;
        MonsterFunctionPage.Object.Active = true;
        MonsterFunctionPage.SetData(monster, GetMonsters(), page);
        TakeBar();
    }

    private void AskToRelease(BHero[] monsters) => DropWnd.Create(monsters, () =>
        Ask<M2C_ReleaseMonster>(() => m_MonsterManager.SendReleaseMonster(monsters.Select(monster => monster.Id))));

    /// <summary>The defence is set up elsewhere, so it stays the same while this window is open.</summary>
    private void FindDefenders()
    {
        var arena = Service<PvpManager>();
        Listen(arena.RecvGetMonsterPvpInfo, reply => Defenders = reply.MonsterPvpPlayer?.DefPartyDatas ?? []);
        if (StageExtensions.SystemOpenMainTriggerCheck(SysValSetting.ID.MonsterPVP_Open_Need_MainTrigger))
            arena.SendGetPvpInfo();
    }

    private void OfferHelp()
    {
        if (TopStatusBar.Instance.OrNone() is not { } bar)
            return;
        bar.ShowHelpBtn();
        bar.SetHelpBtnAction(() =>
        {
            var title = FusionPage.Object.Active ? FusionHelp : MonsterList.Object.Active ? ListHelp : MonsterHelp;
            DescriptArea.Object.Active = true;
            DescriptArea.SetDescriptAreaText(title, title + 1);
        });
    }
}
