using Vyr.Engine;

namespace Vyr.Ui.Tweens;

/// <summary>
/// Moves one value of its object from a start to an end over time. It runs while it is enabled and switches itself off
/// when it is done.
/// </summary>
public abstract partial class UITweener : Component
{
    /// <summary>The speed when there is no duration: any step reaches the end.</summary>
    private const float InstantSpeed = 1000;

    /// <summary>How many passes, or trips there and back, before it is done.</summary>
    public int playCount = 1;

    public Method method = Method.Linear;
    public Style style = Style.Count;

    /// <summary>Applied to the eased factor; none leaves it as it is.</summary>
    public Curve? animationCurve;

    public bool ignoreTimeScale;
    public float delay;
    public float duration = 1;
    public bool steeperCurves;

    /// <summary>The number by which a <see cref="TweenGroup"/> finds it; 0 for none.</summary>
    public int tweenGroup;

    public bool IsForward = true;

    private bool mStarted;
    private int mPongMin;
    private int mPongMax;
    private double mStartTime;
    private float mDuration;
    private float mAmountPerDelta = InstantSpeed;
    private float mFactor;

    public event Action<UITweener>? onFinished;

    /// <summary>Raised after every change of the value.</summary>
    public event Action<UITweener>? onChanged;

    public float tweenFactor
    {
        get => mFactor;
        set => mFactor = Math.Clamp(value, 0, 1);
    }

    /// <summary>Change of the factor in a second; below 0 while it plays backward.</summary>
    public float amountPerDelta
    {
        get
        {
            if (duration == 0)
                return InstantSpeed;
            if (mDuration != duration)
            {
                mDuration = duration;
                mAmountPerDelta = MathF.CopySign(1 / duration, mAmountPerDelta);
            }

            return mAmountPerDelta;
        }
    }

    public Direction direction => amountPerDelta < 0 ? Direction.Reverse : Direction.Forward;

    public void Play(bool forward = true)
    {
        IsForward = forward;
        mStarted = false;
        SetSpeed(forward);
        Enabled = true;
        Advance();
    }

    public void PlayForward() => Play();

    public void PlayReverse() => Play(false);

    public void Toggle() => Play(!IsForward);

    public void ResetToBeginning() => ResetToBeginning(IsForward);

    public void ResetToBeginning(bool forward)
    {
        mStarted = false;
        mFactor = forward ? 0 : 1;
        SetSpeed(forward);
        Sample(mFactor, false);
    }

    public void ResetToPlay(bool forward = true)
    {
        ResetToBeginning(forward);
        Play(forward);
    }

    public virtual void SetStartToCurrentValue()
    {
    }

    public virtual void SetEndToCurrentValue()
    {
    }

    /// <summary>Gives the value that belongs to an eased factor; the last call of a run says so.</summary>
    protected abstract void OnUpdate(float factor, bool isFinished);

    protected override void OnStart() => Advance();

    protected sealed override void OnUpdate() => Advance();

    protected override void OnDisabled() => mStarted = false;

    /// <summary>Makes it ready to play from the start over the given time.</summary>
    protected void Prepare(float seconds)
    {
        mStarted = false;
        duration = seconds;
        mFactor = 0;
        SetSpeed(true);
        style = Style.Count;
        animationCurve = null;
        Enabled = true;
    }

    private void SetSpeed(bool forward) => mAmountPerDelta = Math.Abs(amountPerDelta) * (forward ? 1 : -1);

    private void Advance()
    {
        var delta = ignoreTimeScale ? Clock.UnscaledDelta : Clock.Delta;
        var now = ignoreTimeScale ? Clock.UnscaledTime : Clock.Time;
        if (!mStarted)
        {
            delta = 0;
            mPongMin = mPongMax = 0;
            mStartTime = now + delay;
            mStarted = true;
        }

        if (now < mStartTime)
            return;
        mFactor += duration == 0 ? 1 : delta * amountPerDelta;
        if (!Turn())
        {
            Sample(mFactor, false);
            return;
        }

        mFactor = Math.Clamp(mFactor, 0, 1);
        Sample(mFactor, true);
        Enabled = false;
        onFinished?.Invoke(this);
    }

    /// <summary>Deals with a factor that has left its range. True when the run is over.</summary>
    private bool Turn()
    {
        switch (style)
        {
            case Style.Count:
                return TurnCount();
            case Style.Loop:
                if (mFactor > 1)
                    mFactor -= MathF.Floor(mFactor);
                return false;
            case Style.PingPongLoop or Style.PingPongCount:
                TurnBack();
                return style == Style.PingPongCount && (duration == 0 || (mPongMin >= playCount && mPongMax >= playCount));
            default:
                return false;
        }
    }

    private bool TurnCount()
    {
        if (mFactor > 1 && ++mPongMax < playCount && IsForward)
            mFactor = 0;
        if (mFactor < 0 && ++mPongMin < playCount && !IsForward)
            mFactor = 1;
        return duration == 0 || (IsForward ? mPongMax : mPongMin) >= playCount;
    }

    private void TurnBack()
    {
        if (mFactor > 1)
        {
            mFactor = 1 - (mFactor - MathF.Floor(mFactor));
            mAmountPerDelta = -mAmountPerDelta;
            mPongMax++;
        }
        else if (mFactor < 0)
        {
            mFactor = -mFactor - MathF.Floor(-mFactor);
            mAmountPerDelta = -mAmountPerDelta;
            mPongMin++;
        }
    }

    public enum Method
    {
        Linear = 0,
        EaseIn = 1,
        EaseOut = 2,
        EaseInOut = 3,
        BounceIn = 4,
        BounceOut = 5,
    }

    public enum Style
    {
        Count = 0,
        Loop = 1,
        PingPongLoop = 2,
        PingPongCount = 3,
    }

    public enum Direction
    {
        Reverse = -1,
        Toggle = 0,
        Forward = 1,
    }
}
