using System.Collections;
using Assets.GameStartLoadSpace;
using Vyr.Engine;

namespace Vyr.Startup;

/// <summary>Shows how the start-up gets on. A long download turns it into a small gallery of heroes.</summary>
public sealed partial class TitleLoadingWnd : GameComponent, ICallInfo
{
    [Wired] private Text m_VersionText = null!;
    [Wired] private Slider m_LoadingProgress = null!;
    [Wired] private Text m_Present = null!;
    [Wired] private Text m_LoadingInfo = null!;
    [Wired] private SceneObject m_Bg = null!;

    private Action<string, string, Action?>? SetAlertAct;
    private bool IsInit;

    /// <summary>Works once only.</summary>
    /// <param name="setAlert">Shows a message with one button.</param>
    public void Init(LocalStringSetting localString, Action<string, string, Action?> setAlert)
    {
        if (IsInit)
            return;
        IsInit = true;
        SetAlertAct = setAlert;
        InitGallery(localString);
    }

    public void SetProgess(float progess)
    {
        var share = Math.Clamp(progess, 0, 1);
        m_LoadingProgress.Value = share;
        m_Present.Content = $"{share * 100:F2}%";
    }

    public void SetInfo(string info)
    {
        m_LoadingInfo.Content = info;
        // Who comes back from the game sees its loading panel instead of this window.
        if (info.Length > 0)
            LoadingCanvas.Instance?.m_LoadingShowObj.Tell(info);
    }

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
        yield return OpenGallery();
    }

    public void CloseBG() => m_Bg.Active = false;

    /// <summary>Fades out what is shown, and ends the window.</summary>
    public IEnumerator Close()
    {
        CloseBG();
        yield return CloseGallery();
        Object.Destroy();
    }

    protected override void OnCreated()
    {
        var platform = Service<PlatformNative>();
        m_VersionText.Content = $"Ver.{platform.VersionName} ({platform.VersionCode})";
        m_TabBtnsObject.Active = m_TabObjsObject.Active = m_LoadingProgress.Object.Active = false;
    }
}
