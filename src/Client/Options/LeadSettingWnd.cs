/*
 * Lets the player choose a transfer password and then shows the code that goes with it. Show
 * switches between the two areas, and LeadManager's state decides which one opens first. Sending
 * checks the password here before the request goes out; the answer comes back through
 * LeadManager's ReceiveSetUpLead, and on success the window turns to the code.
 */
using Assets.Modules.Lead;
using GameCore;
using GameCore.LeadGameCore;
using Vyr.Engine;

namespace SettingSpace;

/// <summary>
/// Sets up the code and the password that take the account to another device. The password lives in the two fields and
/// in the request only.
/// </summary>
[Window("GUI/Setting/LeadSettingWnd")]
public sealed class LeadSettingWnd : OptionPage
{
    private const uint ChoosePasswordString = 902;
    private const uint AboutPasswordString = 903;
    private const uint YourCodeString = 910;
    private const uint AboutCodeString = 911;
    private const uint SuccessString = 916;
    private const uint NoCharacterString = 917;
    private const uint LengthString = 918;
    private const uint RuleString = 919;
    private const uint NotSetString = 920;
    private const uint NotSavedString = 921;
    private const uint NotSameString = 999;

    [Wired] private Text Title = null!;
    [Wired] private Text Description = null!;
    [Wired] private SceneObject SetUpPasswordArea = null!;
    [Wired] private InputField PasswordInput = null!;
    [Wired] private InputField CheckPasswordInput = null!;
    [Wired] private SceneObject PasswordNotSameTip = null!;
    [Wired] private Button SendBtn = null!;
    [Wired] private SceneObject ShowLeadCodeArea = null!;
    [Wired] private Text LeadCode = null!;
    [Wired] private Button CopyBtn = null!;
    [Wired] private Button ResetBtn = null!;

    private readonly LeadManager LeadManager = Service<LeadManager>();

    protected override uint TitleString => 901;

    public static void Open() => WindowHost.Open<LeadSettingWnd>();

    protected override void OnCreated()
    {
        SendBtn.Clicked = SendSetUpPasswordProtocol;
        CheckPasswordInput.Submitted = _ => SendSetUpPasswordProtocol();
        // Both fields lead to the same comparison, since editing either one can make them differ
        // or agree.
        PasswordInput.Changed = CheckPasswordInput.Changed = _ => CheckPassword();
        CopyBtn.Clicked = CopyLeadCode;
        ResetBtn.Clicked = ResetLeadCode;
        // The answer is handled by this listener, which is why the request below passes no handler
        // of its own.
        Listen(LeadManager.ReceiveSetUpLead, ReceiveSetUpLead);
        UpdateInterface();
    }

    /// <summary>
    /// Reads the state and the code from LeadManager and not from the answer, so LeadManager must
    /// have taken in a success before this runs.
    /// </summary>
    private void UpdateInterface()
    {
        Show(asksForPassword: LeadManager.NotSetUpLead);
        LeadCode.Content = LeadManager.LeadCode;
    }

    private void Show(bool asksForPassword)
    {
        SetUpPasswordArea.Active = asksForPassword;
        ShowLeadCodeArea.Active = !asksForPassword;
        Title.Content = Settings.GetString(asksForPassword ? ChoosePasswordString : YourCodeString);
        Description.Content = Settings.GetString(asksForPassword ? AboutPasswordString : AboutCodeString);
        // Typed passwords do not stay behind when the area changes; both fields are then equal,
        // and the check below hides the tip.
        PasswordInput.Text = CheckPasswordInput.Text = "";
        CheckPassword();
    }

    private void CheckPassword() => PasswordNotSameTip.Active = PasswordInput.Text != CheckPasswordInput.Text;

    /// <summary>
    /// The tests run in order and stop at the first failure, so one message appears at a time. Two
    /// empty fields count as the same and go on to the length test.
    /// </summary>
    private void SendSetUpPasswordProtocol()
    {
        // Read once, so the request carries exactly the text that was checked.
        var password = PasswordInput.Text;
        if (password != CheckPasswordInput.Text)
            AlertMessage.Create(NotSameString);
        else if (!LeadManager.CheckPasswordLength(password))
            AlertMessage.Create(LengthString);
        else if (!LeadManager.CheckPasswordRule(password))
            AlertMessage.Create(RuleString);
        else
            Ask<M2C_SetUpLead>(() => Service<Network>().SendProtocol(new C2M_SetUpLead { Password = password }));
    }

    private void CopyLeadCode() => Service<PlatformNative>().SetClipboard(LeadCode.Content);

    /// <summary>Begins anew; the old code stays good until another password is set.</summary>
    private void ResetLeadCode() => Show(asksForPassword: true);

    private void ReceiveSetUpLead(M2C_SetUpLead answer)
    {
        // The server can refuse for length or rule as well, and those answers reuse the texts of
        // the local checks. A result not listed gives null and no message.
        uint? message = answer.Result switch
        {
            M2C_SetUpLead.ResultType.Success => SuccessString,
            M2C_SetUpLead.ResultType.NoCharacter => NoCharacterString,
            M2C_SetUpLead.ResultType.PasswordLengthError => LengthString,
            M2C_SetUpLead.ResultType.PasswordRuleError => RuleString,
            M2C_SetUpLead.ResultType.SetUpPasswordFail => NotSetString,
            M2C_SetUpLead.ResultType.DBSaveFail => NotSavedString,
            _ => null,
        };
        if (message is { } stringId)
            AlertMessage.Create(stringId);
        // After a failure the password area and what was typed stay, so the player can correct it
        // and send again.
        if (answer.Result == M2C_SetUpLead.ResultType.Success)
            UpdateInterface();
    }
}
