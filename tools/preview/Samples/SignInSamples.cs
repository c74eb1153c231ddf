/*
 * Shows the login screen in three states, and the alerts for agreement, login method and server.
 * LogoScreenSample prepares a started game, a server, a checked agreement and a guest account. The
 * samples derived from it keep that Prepare and change only Fill, which switches areas of the
 * screen on or off.
 */
using System.Numerics;
using Norv.Services;
using Vyr.Engine;
using Vyr.Net;
using Vyr.SignIn;

namespace Vyr.Tools.Preview;

/// <summary>The front page before the title picture, for somebody who has played before.</summary>
internal class LogoScreenSample : ISample
{
    string ISample.Layout => "GUI/Title/LogoScreen";

    /// <summary>
    /// The game must start first, since the server list goes into one of its services.
    /// </summary>
    public virtual void Prepare()
    {
        SampleGame.Start();
        GData.Instance.GetRequiredService<ServerOption>().PathSettingData = new() { ServerLinks = [new() { HostName = "Lanternfall", Host = "127.0.0.1" }] };
        AlertAgreement.MarkAgreementChecked(Asset.Load<TextAsset>("Word/Agreement")!.Text);
        LoginInfo.SetFireBaseLoginInfo(new LoginInfo { AccountName = "ann", SignInPlatform = ThirdPartySignInPlatform.Guest });
        // The key ends in the same account name as the login info above; the two must change
        // together.
        Preferences.Set(LogoScreen.LoginMethodObj.AccountInviteKey + "ann", "K7M2Q9");
    }

    /// <summary>
    /// Picture and logo are hung beside the window, not in it. Index 0 puts the picture at the very
    /// back, and index 1 puts the logo just before it.
    /// </summary>
    public virtual void Fill(SceneObject window)
    {
        // What the title scene shows behind it.
        Layouts.Open("GUI/Title/Picture", window.Parent).SiblingIndex = 0;
        var logo = new SceneObject("Logo", window.Parent).Add<Image>();
        logo.Object.SiblingIndex = 1;
        logo.Sprite = Asset.Load<Sprite>("GUI/Title/Logo");
        logo.Box!.SizeDelta = new Vector2(660, 300);
        // Both anchors sit at the middle of the top edge, so the position below counts from there:
        // 280 to the right and 190 down.
        logo.Box.AnchorMin = logo.Box.AnchorMax = new Vector2(0.5f, 1);
        logo.Box.AnchoredPosition = new Vector2(280, -190);
    }
}

/// <summary>The desk at which a new player gives a name.</summary>
internal sealed class NamingSample : LogoScreenSample
{
    /// <summary>
    /// The base isn't called, so neither title picture nor logo is made; BgArea is switched on
    /// instead.
    /// </summary>
    public override void Fill(SceneObject window)
    {
        window.Find("TitleArea")!.Active = false;
        window.Find("BgArea")!.Active = true;
        window.Find("EditNameAreaTwnA")!.Active = true;
    }
}

/// <summary>
/// Calls the base first, so the lead area shows with the picture and logo in place.
/// </summary>
internal sealed class HandOverSample : LogoScreenSample
{
    public override void Fill(SceneObject window)
    {
        base.Fill(window);
        window.Find("LeadArea")!.Active = true;
    }
}

/// <summary>
/// Needs no started game, only the agreement's text from the assets.
/// </summary>
internal sealed class AlertAgreementSample : ISample
{
    public void Fill(SceneObject window) => window.Get<AlertAgreement>()!.SetData(Asset.Load<TextAsset>("Word/Agreement")!.Text);
}

/// <summary>
/// Fill is empty, so the window shows as its layout and its own code make it.
/// </summary>
internal sealed class AlertSelectLoginApiSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
    }
}

/// <summary>
/// Two servers make a list to choose from, and the callback does nothing with the choice.
/// </summary>
internal sealed class AlertSelectServerSample : ISample
{
    public void Prepare()
    {
        SampleGame.Start();
        GData.Instance.GetRequiredService<ServerOption>().PathSettingData = new() { ServerLinks = [new() { HostName = "Lanternfall" }, new() { HostName = "Mosswhistle" }] };
    }

    public void Fill(SceneObject window) => window.Get<AlertSelectServer>()!.SetData(_ => { });
}
