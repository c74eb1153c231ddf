using System.Collections;
using Assets.Modules.Mails;
using GameCore.MailsGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;

namespace Vyr.Social;

/// <summary>The mail box: every mail whose gifts wait, the newest first.</summary>
public sealed class MailWnd : GameComponent, ITutorialHost
{
    /// <summary>The tutorial waits for the open window, and later for the gifts.</summary>
    private static readonly uint[] StepsToAwait = [1001, 1006];

    private const string Layout = "Assets/Bundles/GUI/Mail/MailWnd";

    [Wired] private Button BlockBtn = null!;
    [Wired] private Button ReturnBtn = null!;
    [Wired] private Button GetAllGiftBtn = null!;
    [Wired] private ListView Scroller = null!;
    [Wired] private SceneObject NoGiftWarning = null!;
    [Wired] private Template AlertRewardListPrefab = null!;

    private readonly MailManager MailManager = Service<MailManager>();
    private MailData[] MailDatas = [];

    /// <summary>The open mail box.</summary>
    public static MailWnd? Instance { get; private set; }

    public static IEnumerator Create(SceneObject parent) => WindowLoad.Open<MailWnd>(Layout, parent);

    TutorialHost ITutorialHost.TutorialHost => TutorialHost.Mail;

    public void SetTutorialEvent(TutorialSetting step)
    {
        if (step.Id == 1006)
        {
            MailManager.SendGetAllMailGift();
            return;
        }

        Object.Destroy();
        TutorialWnd.Instance?.NextGuide();
    }

    protected override void OnCreated()
    {
        Instance = this;
        BlockBtn.Clicked = ReturnBtn.Clicked = Object.Destroy;
        GetAllGiftBtn.Clicked = MailManager.SendGetAllMailGift;
    }

    protected override void OnStart()
    {
        UpdatePage();
        CheckNextToturial();
        Listen(MailManager.UpdateMailAction, PrintReward);
    }

    protected override void OnDestroyed()
    {
        if (Instance == this)
            Instance = null;
    }

    private void UpdatePage()
    {
        MailDatas = [.. MailManager.GetAll(mail => !mail.IsGet).OrderByDescending(mail => mail.Id)];
        NoGiftWarning.Active = MailDatas.Length == 0;
        GetAllGiftBtn.IsInteractable = MailDatas.Length > 0;
        Scroller.Show<MailObj>(MailDatas.Length, (cell, index) => cell.SetData(MailDatas[index]));
    }

    private void PrintReward(M2C_UpdateMail update)
    {
        UpdatePage();
        if (update.RewardItems?.Any(item => item.SettingId != 0) == true && MainScreen.Instance is { } screen)
            AlertRewardListPrefab.Copy<AlertRewardList>(screen.StatusAreaWnd).SetData(update.RewardItems, CheckNextToturial);
        else
            CheckNextToturial();
    }

    private static void CheckNextToturial()
    {
        if (TutorialWnd.Instance is { } overlay && StepsToAwait.Contains(overlay.TutorialId))
            overlay.NextGuide();
    }
}
