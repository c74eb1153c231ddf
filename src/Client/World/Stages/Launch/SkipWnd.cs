using GameCore.MapGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.World;

namespace MapSpace;

/// <summary>Asks how often a stage is to be swept, and closes with the answer. Its opener sends the request.</summary>
[Window("GUI/Stage/SkipWnd")]
public sealed class SkipWnd : SlowPopup
{
    [Wired] private Button MinBtn = null!;
    [Wired] private Button MinusBtn = null!;
    [Wired] private Button PlusBtn = null!;
    [Wired] private Button MaxBtn = null!;
    [Wired] private Button CancelBtn = null!;
    [Wired] private Button SkipBtn = null!;
    [Wired] private Text SkipCount = null!;
    [Wired] private Text NowSkipTicketCount = null!;
    [Wired] private Text ResultSkipTicketCount = null!;
    [Wired] private Text NowAp = null!;
    [Wired] private Text ResultAp = null!;

    private StageSetting? m_StageSetting;
    private StageData? m_StageData;
    private int m_Max = 1;
    private int m_SkipCount = 1;

    /// <summary>Runs when the window has faded.</summary>
    public Action? OnClickCancel { get; set; }

    /// <summary>Gets the count, which is at least 1.</summary>
    public Action<int>? OnClickSkip { get; set; }

    public static SkipWnd? Open(StageSetting? stage, StageData? record, Action<int> skip, Action? cancel = null)
    {
        if (WindowHost.Open<SkipWnd>() is not { } window)
            return null;
        (window.OnClickSkip, window.OnClickCancel) = (skip, cancel);
        window.SetData(stage, record);
        return window;
    }

    public void SetData(StageSetting? stageSetting, StageData? stageData)
    {
        if (stageSetting == null)
        {
            EngineLog.Error("stage sttting is null");
            Empty();
            return;
        }

        (m_StageSetting, m_StageData) = (stageSetting, stageData);
        m_Max = CalcMax(stageSetting);
        Choose(1);
    }

    public void Empty()
    {
        (m_StageSetting, m_StageData, m_Max, m_SkipCount) = (null, null, 1, 1);
        SkipCount.Content = "1";
        NowSkipTicketCount.Content = ResultSkipTicketCount.Content = "--";
        SkipBtn.IsInteractable = false;
    }

    public override void Close() => ShowWnd(false, OnClickCancel);

    protected override void OnCreated()
    {
        MinBtn.Clicked = () => Choose(1);
        MinusBtn.Clicked = () => Choose(m_SkipCount - 1);
        PlusBtn.Clicked = () => Choose(m_SkipCount + 1);
        MaxBtn.Clicked = () => Choose(m_Max);
        CancelBtn.Clicked = Close;
        SkipBtn.Clicked = () =>
        {
            ShowWnd(false);
            OnClickSkip?.Invoke(m_SkipCount);
        };
    }

    private int CalcMax(StageSetting stage)
    {
        if (!m_StageData.CanSkip() || stage.CostAp < 1)
            return 1;
        var most = (int)Math.Min(StageExtensions.SkipTickets, stage.GetAttemptsLeft(m_StageData) ?? uint.MaxValue);
        // An event can make a cheap stage free.
        var cost = stage.GetCostAp();
        return Math.Max(cost > 0 ? Math.Min(most, Stamina.Now / cost) : most, 1);
    }

    private void Choose(int count)
    {
        m_SkipCount = Math.Clamp(count, 1, m_Max);
        UpdatePage();
    }

    private void UpdatePage()
    {
        if (m_StageSetting == null)
            return;
        var (stamina, tickets) = (Stamina.Now, StageExtensions.SkipTickets);
        var staminaLeft = stamina - (m_SkipCount * m_StageSetting.GetCostAp());
        SkipCount.Content = $"{m_SkipCount}";
        NowAp.Content = $"{stamina}";
        ResultAp.Content = $"{staminaLeft}";
        ResultAp.Color = CostView.ColorOf(staminaLeft >= 0);
        NowSkipTicketCount.Content = $"{tickets}";
        ResultSkipTicketCount.Content = $"{Math.Max(tickets - m_SkipCount, 0)}";
        ResultSkipTicketCount.Color = CostView.ColorOf(tickets >= m_SkipCount);
        SkipBtn.IsInteractable = staminaLeft >= 0 && tickets >= m_SkipCount && m_StageData.CanSkip();
        PlusBtn.IsInteractable = MaxBtn.IsInteractable = m_SkipCount < m_Max;
        MinusBtn.IsInteractable = MinBtn.IsInteractable = m_SkipCount > 1;
    }
}
