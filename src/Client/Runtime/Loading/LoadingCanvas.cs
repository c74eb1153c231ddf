using System.Collections;
using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>
/// Covers scene changes and long waits: a panel with progress, and a small mark while a request waits for the server.
/// One for the run; it survives scene changes.
/// </summary>
public sealed partial class LoadingCanvas : GameComponent
{
    private const string Layout = "Assets/Bundles/LoadingCanvas/LoadingCanvas";

    [Wired] private LoadingObj m_LoadingObj = null!;
    [Wired] private ConnectingObj m_ConnectingObj = null!;

    private readonly Dictionary<SceneObject, ProgressData> ProgressDatas = [];
    private CheckSettingLoad? m_CheckSettingLoad;
    private Routine? _closing;
    private bool Change;

    public static LoadingCanvas? Instance { get; private set; }

    /// <summary>Called once, when the panel has faded in.</summary>
    public Action? OnShowLoadingEnd { get; set; }

    /// <summary>Called once, when the panel begins to close.</summary>
    public Action? OnRunEnd { get; set; }

    public LoadingObj m_LoadingShowObj => m_LoadingObj;

    public bool IsShowLoadEnd => m_LoadingObj.IsShowLoadEnd;

    public bool IsLoadComplete => m_LoadingObj.IsLoadComplete;

    /// <summary>Makes the overlay, unless there is one, and lets the services hand it out.</summary>
    public static IEnumerator AddLoadingCanvasInService()
    {
        var overlay = Scenes.FindComponent<LoadingCanvas>(includeInactive: true);
        if (overlay == null)
        {
            var load = Asset.LoadAsync<Template>(Layout);
            yield return load;
            var template = load.Result ?? throw new InvalidOperationException("LoadingCanvas LoadAsync Fail.");
            overlay = template.Copy().Get<LoadingCanvas>() ?? throw new InvalidOperationException("LoadingCanvas GetComponent Fail.");
            overlay.Object.Survive();
        }

        Instance = overlay;
        if (GData.Instance.GetService<LoadingCanvas>() == null)
            throw new InvalidOperationException("LoadingCanvas Not Found.");
    }

    /// <summary>Shows the panel with nothing done yet; a panel that was closing stays.</summary>
    public void ShowLoading()
    {
        ProgressDatas.Clear();
        Change = false;
        _closing?.Stop();
        m_LoadingObj.Show(FadedIn);
        m_CheckSettingLoad ??= new CheckSettingLoad(this);
        m_CheckSettingLoad.StartCheckLoad();
    }

    /// <summary>Ends when the panel hides the scene, with nothing done yet. A panel that is up already stays as it is.</summary>
    public IEnumerator Cover()
    {
        if (!m_LoadingObj.Active || _closing is { IsRunning: true })
            ShowLoading();
        SetLoad(0, 100);
        yield return Wait.While(() => m_LoadingObj.Active && !IsShowLoadEnd);
    }

    public void SetLoad(float progress, float total) => SetSingleLoad(Object, progress, total);

    /// <summary>Reports how far one of several sources is; the panel closes when all that still exist are done.</summary>
    public void SetSingleLoad(SceneObject target, float progress, float total)
    {
        ProgressDatas[target] = new ProgressData(Math.Min(progress, total), total);
        Change = true;
    }

    protected override void OnUpdate()
    {
        if (!Change)
            return;
        Change = false;
        var live = ProgressDatas.Where(entry => entry.Key.Alive()).Select(entry => entry.Value).ToList();
        var total = live.Sum(entry => entry.Total);
        if (total <= 0)
            return;
        var share = MathF.Round(Math.Min(live.Sum(entry => entry.Progress), total) / total, 2);
        m_LoadingObj.MoveTo(share);
        if (share >= 1 && _closing is not { IsRunning: true } && m_LoadingObj.Active)
            _closing = StartRoutine(EndAni());
    }

    protected override void OnDestroyed()
    {
        if (Instance == this)
            Instance = null;
    }

    private void FadedIn()
    {
        var callback = OnShowLoadingEnd;
        OnShowLoadingEnd = null;
        callback?.Invoke();
    }

    private IEnumerator EndAni()
    {
        yield return Wait.Until(() => m_CheckSettingLoad is not { CheckLoadComplete: false });
        yield return Wait.While(() => m_LoadingObj.IsMoving);
        var callback = OnRunEnd;
        OnRunEnd = null;
        callback?.Invoke();
        yield return m_LoadingObj.Close();
    }

    private readonly record struct ProgressData(float Progress, float Total);
}
