/*
 * Lets the player pick a number of sweeps and hands it to the opener's callback. Open stores both
 * callbacks and then calls SetData, which keeps the stage with its record and starts the picker
 * with the limit from CalcMax. From then on the picker's Changed callback drives UpdatePage, which
 * redraws stamina and tickets and decides whether the sweep button can be pressed.
 */
using GameCore.MapGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.World;

namespace MapSpace;

/// <summary>Asks how often a stage is to be swept, and closes with the answer. Its opener sends the request.</summary>
[Window("GUI/Stage/SkipWnd")]
public sealed class SkipWnd : SlowPopup
{
    [Wired] private AmountPicker Amount = null!;
    [Wired] private Button CancelBtn = null!;
    [Wired] private Button SkipBtn = null!;
    [Wired] private Text NowSkipTicketCount = null!;
    [Wired] private Text ResultSkipTicketCount = null!;
    [Wired] private Text NowAp = null!;
    [Wired] private Text ResultAp = null!;
    [Wired] private SceneObject NoFinders = null!;

    private StageSetting? m_StageSetting;
    private StageData? m_StageData;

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
        NoFinders.Active = stageSetting.HasFinders();
        Amount.Begin((uint)CalcMax(stageSetting));
    }

    public void Empty()
    {
        (m_StageSetting, m_StageData) = (null, null);
        Amount.Begin(1);
        NowSkipTicketCount.Content = ResultSkipTicketCount.Content = "--";
        SkipBtn.IsInteractable = false;
    }

    public override void Close() => ShowWnd(false, OnClickCancel);

    protected override void OnCreated()
    {
        Amount.Changed = count => UpdatePage((int)count);
        CancelBtn.Clicked = Close;
        SkipBtn.Clicked = () =>
        {
            // Hides the window without OnClickCancel, which Close would run as well.
            ShowWnd(false);
            OnClickSkip?.Invoke((int)Amount.Value);
        };
    }

    private int CalcMax(StageSetting stage)
    {
        if (!m_StageData.CanSkip() || stage.CostAp < 1)
            return 1;
        // A stage without an attempt limit gives null here, and uint.MaxValue then leaves the
        // tickets as the only bound.
        var most = (int)Math.Min(StageExtensions.SkipTickets, stage.GetAttemptsLeft(m_StageData) ?? uint.MaxValue);
        // An event can make a cheap stage free.
        var cost = stage.GetCostAp();
        // With 10 tickets, 3 attempts left, 50 stamina and a cost of 20, most is 3 and the stamina
        // allows 50 / 20 = 2, so the result is 2. The floor of 1 holds even without tickets, and
        // UpdatePage then locks the button.
        return Math.Max(cost > 0 ? Math.Min(most, Stamina.Now / cost) : most, 1);
    }

    private void UpdatePage(int count)
    {
        // After Empty there is no stage, and a count change must not overwrite the dashes.
        if (m_StageSetting == null)
            return;
        var (stamina, tickets) = (Stamina.Now, StageExtensions.SkipTickets);
        var staminaLeft = stamina - (count * m_StageSetting.GetCostAp());
        NowAp.Content = $"{stamina}";
        ResultAp.Content = $"{staminaLeft}";
        ResultAp.Color = CostView.ColorOf(staminaLeft >= 0);
        NowSkipTicketCount.Content = $"{tickets}";
        ResultSkipTicketCount.Content = $"{Math.Max(tickets - count, 0)}";
        ResultSkipTicketCount.Color = CostView.ColorOf(tickets >= count);
        SkipBtn.IsInteractable = staminaLeft >= 0 && tickets >= count && m_StageData.CanSkip();
    }
}
