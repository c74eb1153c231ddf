/*
 * Loads the terms of use when the window starts, with the text blank until they arrive, and
 * resizes the text once loading has ended.
 */
using System.Collections;
using Norv.Utilities;
using Vyr.Engine;
using Vyr.SignIn;

namespace SettingSpace;

/// <summary>The terms of use, to read again.</summary>
[Window("GUI/Setting/AgreementWnd")]
public sealed class AgreementWnd : OptionPage
{
    private const float TextWidth = 880;

    [Wired] private Text AgreememtText = null!;

    protected override uint TitleString => 2495;

    public static void Open() => WindowHost.Open<AgreementWnd>();

    protected override void OnStart() => StartRoutine(Load());

    private IEnumerator Load()
    {
        AgreememtText.Content = "";
        // The timestamp varies the address, so a cache that goes by address does not answer with
        // an older copy.
        yield return TermsOfUse.Load(text => AgreememtText.Content = text, $"?v={DateTimeUtility.Timestamp}");
        AgreememtText.ReSetSize(TextWidth, 0);
    }
}
