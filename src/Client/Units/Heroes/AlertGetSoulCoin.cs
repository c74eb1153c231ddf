/*
 * Lists the keepsake stacks whose hero the player owns at HeroFragTrade.MaxStar, lets some be
 * marked, and asks the server to exchange those. Create opens the window and UpdatePage builds the
 * list. Taps only change SelectDatas, and ShowGetSoul then redraws the cells, the total and the
 * buttons from it. The server's reply arrives in RecvFragToSoul, which reports the outcome and
 * builds the list anew.
 */
using Assets.Modules.HeroFrags;
using Assets.Modules.Heros;
using GameCore;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using ItemSpace;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>Turns the keepsakes of heroes who have all their stars into soul crystals, which stand in for anybody's.</summary>
[Window("GUI/Alert/AlertGetSoulCoin")]
public sealed class AlertGetSoulCoin : Popup
{
    private const uint SoulCoinString = 210;
    private const uint ReceivedString = 1668;
    private const uint FailedString = 1669;

    [Wired] private ListView Scroller = null!;
    [Wired] private SceneObject NothingArea = null!;
    [Wired] private Button ReturnBtn = null!;
    [Wired] private Button SelectAllBtn = null!;
    [Wired] private Button ChangeToSoulBtn = null!;
    [Wired] private Text GetSoulTatalNum = null!;

    private readonly HeroFragManager _frags = Service<HeroFragManager>();
    private readonly List<HeroFragData> SelectDatas = [];
    private List<HeroFragData> m_HeroFragDataList = [];
    private bool bShowAll;

    public static AlertGetSoulCoin? Instance => WindowHost.Find<AlertGetSoulCoin>();

    public static void Create() => WindowHost.Open<AlertGetSoulCoin>()?.UpdatePage();

    protected override void OnCreated()
    {
        ReturnBtn.Clicked = Close;
        SelectAllBtn.Clicked = ClickSelectAllBtn;
        // The marked stacks are copied when the request is made, so clearing SelectDatas later
        // does not touch the list that was handed over.
        ChangeToSoulBtn.Clicked = () => Ask<M2C_FragToSoul>(() => _frags.SendHeroFragToSoul([.. SelectDatas]));
        Listen(_frags.RecvFragToSoul, RecvFragToSoul);
    }

    private void UpdatePage()
    {
        // Two owned heroes with the same SettingId would each bring in the same stack; Distinct
        // keeps it from being listed and counted twice.
        m_HeroFragDataList =
        [
            .. Service<HeroManager>().GetAll().Where(hero => hero.Star == HeroFragTrade.MaxStar)
                .SelectMany(hero => _frags.GetAll().Where(frag => frag.HeroId == hero.SettingId && frag.Count != 0)).Distinct(),
        ];
        // The old choice refers to the previous list, so it goes with it; otherwise stacks that
        // are no longer shown could still be counted and sent.
        SelectDatas.Clear();
        bShowAll = false;
        NothingArea.Active = m_HeroFragDataList.Count == 0;
        SelectAllBtn.IsInteractable = m_HeroFragDataList.Count > 0;
        Scroller.Show<ItemObj>(m_HeroFragDataList.Count, (cell, i) =>
        {
            var frag = m_HeroFragDataList[i];
            cell.Empty();
            cell.SetData(frag);
            cell.ResetChoice(SelectDatas.Contains(frag));
            cell.m_ClickAction = _ => ClickFragItem(frag);
        });
        ShowGetSoul();
    }

    private void ClickFragItem(HeroFragData frag)
    {
        // Remove returns false when the stack wasn't marked, so one call both tests and unmarks.
        if (!SelectDatas.Remove(frag))
            SelectDatas.Add(frag);
        ShowGetSoul();
    }

    private void ClickSelectAllBtn()
    {
        // Clearing first keeps AddRange from entering a second time the stacks that were tapped
        // one by one.
        SelectDatas.Clear();
        bShowAll = !bShowAll;
        if (bShowAll)
            SelectDatas.AddRange(m_HeroFragDataList);
        ShowGetSoul();
    }

    /// <summary>What the choice should be worth; the server has the last word.</summary>
    private void ShowGetSoul()
    {
        Scroller.Refresh();
        // The cast makes the product 64 bits wide, and a stack without a hero setting adds 0. With
        // 3 pieces worth 10 each and 2 worth 50 each, the text reads 130.
        GetSoulTatalNum.Content = SelectDatas
            .Sum(frag => frag.GetSetting(Settings) is { } hero ? (long)frag.Count * Settings.GetHeroFragToSoul(hero.Rare) : 0).ToString();
        SelectAllBtn.Caption = bShowAll ? "Choose none" : "Choose all";
        ChangeToSoulBtn.IsInteractable = SelectDatas.Count > 0;
    }

    private void RecvFragToSoul(M2C_FragToSoul reply)
    {
        AlertMessage.Create(reply.result == M2C_FragToSoul.Result.SUCCESS
            ? Settings.Strings.Format(ReceivedString, reply.uGetSoul, Settings.GetString(SoulCoinString))
            : Settings.GetString(FailedString));
        // This runs after a failure too, so the choice is dropped and the stacks are read again
        // either way.
        UpdatePage();
    }
}
