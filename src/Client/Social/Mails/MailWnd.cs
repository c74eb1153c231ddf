/*
 * Lists the mails whose gifts are still unclaimed and turns a claim into a show of its rewards.
 * Claim sends the request; the server's update then arrives through UpdateMailAction in
 * PrintReward, which rebuilds the list and splits the rewards into heroes and other items. Heroes
 * are shown first, the items after them, and the tutorial is moved on last. An update that still
 * holds an unclaimed mail is not taken as the answer to a claim, though PrintReward handles it all
 * the same.
 */
using System.Collections;
using Assets.Modules.Heros;
using Assets.Modules.Mails;
using DrawCardSpace;
using GameCore.DrawCardGameCore;
using GameCore.ItemsGameCore;
using GameCore.MailsGameCore;
using GameCore.TalkRelatedGameCore;
using Norv.Network.Protocols;
using Vyr.Engine;
using Vyr.Quests;
using Vyr.Tutorial;

namespace Vyr.Social;

/// <summary>The mail box: every mail whose gifts wait, the newest first.</summary>
[Window("GUI/Mail/MailWnd")]
public sealed class MailWnd : Popup, ITutorialHost
{
    /// <summary>The tutorial waits for the open window, and later for the gifts.</summary>
    private static readonly uint[] StepsToAwait = [1001, 1006];

    [Wired] private Button ReturnBtn = null!;
    [Wired] private Button GetAllGiftBtn = null!;
    [Wired] private ListView Scroller = null!;
    [Wired] private SceneObject NoGiftWarning = null!;

    private readonly MailManager MailManager = Service<MailManager>();
    private readonly QuestGains _gains = new();
    private HashSet<uint> _heroesBefore = [];
    private MailData[] MailDatas = [];

    /// <summary>The open mail box.</summary>
    public static MailWnd? Instance => WindowHost.Find<MailWnd>();

    public static IEnumerator Create(SceneObject parent) => WindowHost.OpenAsync<MailWnd>(parent);

    TutorialHost ITutorialHost.TutorialHost => TutorialHost.Mail;

    public void SetTutorialEvent(TutorialSetting step)
    {
        // Step 1006 only sends the claim and keeps the window open; CheckNextToturial moves the
        // guide on after the rewards. Other steps close the window and advance at once.
        if (step.Id == 1006)
        {
            Claim(MailManager.SendGetAllMailGift);
            return;
        }

        Close();
        TutorialWnd.Instance?.NextGuide();
    }

    protected override void OnCreated()
    {
        ReturnBtn.Clicked = Close;
        GetAllGiftBtn.Clicked = () => Claim(MailManager.SendGetAllMailGift);
    }

    protected override void OnStart()
    {
        UpdatePage();
        CheckNextToturial();
        Listen(MailManager.UpdateMailAction, PrintReward);
    }

    private void UpdatePage()
    {
        MailDatas = [.. MailManager.GetAll(mail => !mail.IsGet).OrderByDescending(mail => mail.Id)];
        NoGiftWarning.Active = MailDatas.Length == 0;
        GetAllGiftBtn.IsInteractable = MailDatas.Length > 0;
        // The cells read the MailDatas field when they are filled, so the length given here has to
        // belong to the array that was just stored.
        Scroller.Refresh<MailObj>(MailDatas.Length, (cell, index) => cell.SetData(MailDatas[index]));
    }

    /// <summary>Gifts come with the mails that are claimed now, unlike new mails; a refusal has a message of its own.</summary>
    internal void Claim(Action send) => Ask<ProtocolBase>(
        () =>
        {
            _gains.Begin();
            // Taken before the request goes out; a later snapshot could already hold the heroes of
            // this claim, and they would not be marked as new.
            _heroesBefore = [.. Service<HeroManager>().GetAll().Select(hero => hero.SettingId)];
            send();
        },
        isAnswer: answer => answer is M2C_GetMailItem || (answer is M2C_UpdateMail update && update.Mails?.All(mail => mail.IsGet) != false));

    private void PrintReward(M2C_UpdateMail update)
    {
        UpdatePage();
        // A hero comes under the id of the own keepsakes, and some of these may come along.
        var heroes = (update.Mails ?? []).SelectMany(mail => mail.MailGifts).Where(gift => gift.giftType == (byte)MailGiftData.GiftType.Hero)
            .Select(gift => (gift.TargetSettingId, gift.TargetValue)).ToList();
        // Each Remove uses up one hero gift with the same id and count. With one gift (501, 1) and
        // the rewards (501, 1), (501, 1) and (7, 20), the first 501 is a hero, while the second
        // and the 7 are items. ToLookup runs at once and tests each reward once, which matters
        // because the test changes the list.
        var gains = (update.RewardItems ?? []).Where(item => item.SettingId != 0).ToLookup(item => heroes.Remove((item.SettingId, item.Count)));
        _gains.Add([.. gains[false].Select(item => new ItemCnt(item.SettingId, item.Count))]);
        // If the animation window can't be had, the items follow directly, so the tutorial is
        // still reached.
        if (gains[true].Any() && CommonDrawCardAnimWnd.Create() is { } show)
        {
            show.CancelAction = ShowItems;
            // Add is true only for an id not yet in the set, so of two copies of a new hero just
            // the first is marked as new.
            show.SetData([.. gains[true].Select(hero => new DrawCardResultData { HeroId = hero.SettingId, Star = 1, IsNew = _heroesBefore.Add(hero.SettingId) })]);
        }
        else
        {
            ShowItems();
        }

        void ShowItems()
        {
            if (gains[false].Any())
                _gains.Show(CheckNextToturial);
            else
                CheckNextToturial();
        }
    }

    private static void CheckNextToturial()
    {
        if (TutorialWnd.Instance is { } overlay && StepsToAwait.Contains(overlay.TutorialId))
            overlay.NextGuide();
    }
}
