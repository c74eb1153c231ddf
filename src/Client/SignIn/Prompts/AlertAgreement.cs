using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.SignIn;

/// <summary>Shows what players agree to, and remembers that this version was read.</summary>
[Window("GUI/Title/AlertAgreement")]
public sealed class AlertAgreement : Popup
{
    /// <summary>Keeps the digest of the text that was accepted.</summary>
    public const string PrefsKey = "Agreement";

    private const float TextWidth = 880;

    [Wired] private Text AgreememtText = null!;
    [Wired] private Button CloseButton = null!;

    public void SetData(string text)
    {
        AgreememtText.Content = text;
        AgreememtText.ReSetSize(TextWidth, 0);
    }

    public static void MarkAgreementChecked(string text)
    {
        Preferences.Set(PrefsKey, Utility.CalcMD5String(text));
        Preferences.Flush();
    }

    protected override void OnCreated() => CloseButton.Clicked = CloseAlert;

    private void CloseAlert()
    {
        MarkAgreementChecked(AgreememtText.Content);
        Close();
    }
}
