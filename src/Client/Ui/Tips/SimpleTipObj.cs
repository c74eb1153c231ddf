using System.Collections;
using GameCore;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Ui;

/// <summary>A short message that goes by itself.</summary>
public sealed class SimpleTipObj : GameComponent
{
    private const string Layout = "GUI/Common/SimpleTipObj";

    /// <summary>Seconds for which it is shown at least.</summary>
    private const float HideTime = 1;

    private const float LettersPerSecond = 20;

    private static SimpleTipObj? _newest;

    [Wired] private Text Val = null!;
    [Wired] private TweenScale TwnS = null!;
    [Wired] private TweenAlpha TwnA = null!;

    /// <summary>For its first second. Whoever taps on then has hardly read it.</summary>
    public bool IsNew { get; private set; } = true;

    public static SimpleTipObj? Create(uint stringId) => Create(Settings.GetString(stringId));

    public static SimpleTipObj? Create(string text)
    {
        if (Asset.Load<Template>(Layout) is not { } template)
            return null;
        var tip = template.Copy<SimpleTipObj>();
        tip.SetData(text);
        return _newest = tip;
    }

    public void SetData(string val) => Val.Content = val;

    public void CloseObj() => Object.Destroy();

    protected override void OnStart()
    {
        StartRoutine(Sound());
        StartRoutine(Hide());
    }

    protected override void OnDestroyed()
    {
        if (_newest == this)
            _newest = null;
    }

    private static IEnumerator Sound()
    {
        yield return Wait.Until(() => GData.Instance.GetService<SoundManager>() != null);
        PlaySound("system/tip_information");
    }

    private IEnumerator Hide()
    {
        // A fast battle leaves no less time to read.
        var readAt = Clock.UnscaledTime + Val.Content.Length / LettersPerSecond;
        yield return Wait.UnscaledSeconds(HideTime);
        IsNew = false;
        // A long text stays longer, but not under the next one.
        yield return Wait.Until(() => _newest != this || Clock.UnscaledTime >= readAt);
        TwnS.ResetToPlay(false);
        TwnA.ResetToPlay(false);
        yield return Wait.While(() => TwnS.IsRunning);
        Object.Destroy();
    }
}
