using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Lead;
using GameCore;
using Norv.Utilities;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.SignIn;

/// <summary>The front page: signs the player in, lets a new character choose its name, and leads to the main scene.</summary>
public sealed partial class LogoScreen : GameComponent
{
    [Wired] private Text VersionText = null!;
    [Wired] private LoginMethodObj m_LoginMethodObj = null!;
    [Wired] private SceneObject TitleArea = null!;
    [Wired] private SceneObject BgArea = null!;
    [Wired] private TweenAlpha ScreenTwnA = null!;

    private Character character = null!;
    private GameSettingContext setting = null!;
    private LeadManager LeadManager = null!;
    private Network Network = null!;

    /// <summary>The moving title picture.</summary>
    private SceneObject? AniObj;

    /// <summary>Asks the next screen to open the choice of providers by itself.</summary>
    public static bool IsAutoOpenAlertApiLigin { get; set; }

    public void SetData(SceneObject aniObj) => AniObj = aniObj;

    protected override void OnCreated()
    {
        character = Service<Character>();
        setting = Settings;
        LeadManager = Service<LeadManager>();
        Network = Service<Network>();
        var platform = Service<PlatformNative>();
        VersionText.Content = $"Ver.{platform.VersionName} ({platform.VersionCode})";
        m_LoginMethodObj.Init(this);
        // Shown when its buttons work.
        m_LoginMethodObj.Object.Active = false;
        BgArea.Active = false;
        EditNameAreaTwnA.Object.Active = false;
        LeadArea.Active = false;
    }

    protected override void OnStart() => StartRoutine(Begin());

    private IEnumerator Begin()
    {
        EditNameBtn.Clicked = OnClickEditName;
        // A mistyped account is a new one, and asks for a name.
        LeaveNamingBtn.Clicked = LoadingCanvas.LeaveForTitle;
        CharaNameField.Submitted = _ => OnClickEditName();
        LeadBtn.Clicked = OpenLeadArea;
        LeadCancelBtn.Clicked = CloseLeadArea;
        LeadOKBtn.Clicked = LeadAccount;
        LeadPasswordInput.Submitted = _ => LeadAccount();
        Listen(character.SuccessNewAction, ChangeToEditName);
        Listen(LeadManager.ReceiveLeadAccount, ReceiveLeadAccount);
        yield return AskForAgreement();
        m_LoginMethodObj.Object.Active = true;
        yield return m_LoginMethodObj.Begin(IsAutoOpenAlertApiLigin);
        IsAutoOpenAlertApiLigin = false;
        GData.Instance.GetService<SoundManager>()?.PlayRandomHeroVoice("0001", 0);
    }

    /// <summary>Shows the agreement if it is not the one that the player has read. A text that didn't come is asked for next time.</summary>
    private IEnumerator AskForAgreement()
    {
        var text = "";
        // No way in works before the text has come.
        using (LoadingCanvas.Connecting())
            yield return TermsOfUse.Load(loaded => text = loaded);
        if (text.Length > 0 && Utility.CalcMD5String(text) != Preferences.GetText(AlertAgreement.PrefsKey))
            WindowHost.Open<AlertAgreement>(Object.GetAbove<Canvas>()?.Object)?.SetData(text);
    }

    private void Fade(float from, float to)
    {
        (ScreenTwnA.from, ScreenTwnA.to) = (from, to);
        ScreenTwnA.ResetToPlay();
    }
}
