/*
 * Displays the start-up's progress, its current message and the game version in one window. Init
 * hands over the way to show alerts; after that the loading code drives the bar and the text
 * through ICallInfo. Close destroys the window's object, so it has to be the last call.
 */
using System.Collections;
using Assets.GameStartLoadSpace;
using Vyr.Engine;

namespace Vyr.Startup;

/// <summary>What the player sees while everything is fetched: what is going on, and how far it is.</summary>
public sealed partial class TitleLoadingWnd : Component, ICallInfo
{
    [Wired] private Text m_VersionText = null!;
    [Wired] private Slider m_LoadingProgress = null!;
    [Wired] private Text m_Present = null!;
    [Wired] private Text m_LoadingInfo = null!;
    [Wired] private SceneObject m_Bg = null!;

    private Action<string, string, Action?>? SetAlertAct;

    /// <param name="setAlert">Shows the messages, with the caption of their button and what it does.</param>
    public void Init(LocalStringSetting localString, Action<string, string, Action?> setAlert) => SetAlertAct ??= setAlert;

    public void SetProgess(float progess)
    {
        // The text is worked out from the bar's clamped value, so the two agree: 0.256 shows
        // 25.60%, and 1.7 shows 100.00%.
        m_LoadingProgress.Value = Math.Clamp(progess, 0, 1);
        m_Present.Content = (m_LoadingProgress.Value * 100).ToString("F2") + "%";
    }

    public void SetInfo(string info) => m_LoadingInfo.Content = info;

    /// <summary>
    /// Before Init there is nobody to show the message: it is dropped, and okFunc does not run.
    /// </summary>
    public void SetAlert(string text, string okBtnString, Action? okFunc) => SetAlertAct?.Invoke(text, okBtnString, okFunc);

    public IEnumerator SetBarShow()
    {
        m_LoadingProgress.Object.Active = true;
        SetProgess(0);
        yield break;
    }

    public IEnumerator SetLoadingInfoShow()
    {
        CloseBG();
        yield break;
    }

    public void CloseBG() => m_Bg.Active = false;

    public IEnumerator Close()
    {
        CloseBG();
        Object.Destroy();
        yield break;
    }

    protected override void OnCreated()
    {
        var platform = GData.Instance.GetRequiredService<PlatformNative>();
        m_VersionText.Content = $"Ver.{platform.VersionName} ({platform.VersionCode})";
        m_LoadingProgress.Object.Active = false;
    }
}
