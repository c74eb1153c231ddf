using System.Collections;
using GameCore;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Ui;

/// <summary>A short message that goes by itself.</summary>
public sealed class SimpleTipObj : GameComponent
{
    private const string Layout = "GUI/Common/SimpleTipObj";

    /// <summary>Seconds for which it is shown.</summary>
    private const float HideTime = 1;

    [Wired] private Text Val = null!;
    [Wired] private TweenScale TwnS = null!;
    [Wired] private TweenAlpha TwnA = null!;

    public static SimpleTipObj? Create(uint stringId) => Create(Settings.GetString(stringId));

    public static SimpleTipObj? Create(string text)
    {
        if (Asset.Load<Template>(Layout) is not { } template)
            return null;
        var tip = template.Copy<SimpleTipObj>();
        tip.SetData(text);
        return tip;
    }

    public void SetData(string val) => Val.Content = val;

    public void CloseObj() => Object.Destroy();

    protected override void OnStart()
    {
        StartRoutine(Sound());
        StartRoutine(Hide());
    }

    private static IEnumerator Sound()
    {
        yield return Wait.Until(() => GData.Instance.GetService<SoundManager>() != null);
        PlaySound("system/tip_information");
    }

    private IEnumerator Hide()
    {
        // A fast battle leaves no less time to read.
        yield return Wait.UnscaledSeconds(HideTime);
        TwnS.ResetToPlay(false);
        TwnA.ResetToPlay(false);
        yield return Wait.While(() => TwnS.IsRunning);
        Object.Destroy();
    }
}
