using System.Collections;
using GameCore.HerosGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Units;

/// <summary>A hero's large figure that answers a touch: with an expression, a voice and a speech bubble.</summary>
public abstract class TalkingHero : GameComponent
{
    protected const uint Greeting = 2;

    private const uint LinesOfHero = 10000;
    private const float ShortestPause = 1;

    [Wired] public HeroLook Look = null!;
    [Wired] public SceneObject m_TalkArea = null!;
    [Wired] protected Button Touch = null!;
    [Wired] protected Text m_TalkName = null!;
    [Wired] protected Text m_TalkDialog = null!;

    private double m_ClickTime = double.NegativeInfinity;
    private float _saidFor;
    private Routine? _load;

    public ExpressionType NowExpressionType { get; protected set; }

    protected HeroSetting? Hero { get; set; }

    /// <summary>How many touches were answered.</summary>
    protected int DialogTimes { get; private set; }

    /// <summary>The expression that the figure is to wear now.</summary>
    protected virtual ExpressionGroup? Expression => Hero?.FindExpression(NowExpressionType);

    private static SoundManager? Sound => GData.Instance.GetService<SoundManager>();

    /// <summary>Shows the hero, who speaks as soon as the figure is there. An unknown hero shows nothing.</summary>
    public void SetData(uint heroId)
    {
        _load?.Stop();
        Hero = Settings.Heros.Find(heroId);
        DialogTimes = 0;
        if (Hero != null)
            _load = Routine.StartFree(LoadSpine(Hero));
    }

    /// <summary>The expression that goes with the answer at a place of the hero's list.</summary>
    public ExpressionType GetFreeTalkExpression(int position) => Hero == null ? ExpressionType.Normal : position switch
    {
        0 => Hero.TalkExpression1,
        1 => Hero.TalkExpression2,
        2 => Hero.TalkExpression3,
        3 => Hero.TalkExpression4,
        4 => Hero.TalkExpression5,
        5 => Hero.MoreExpression1,
        6 => Hero.MoreExpression2,
        _ => ExpressionType.Normal,
    };

    public void SetEyeAction() => Look.Blink();

    public void SetAnim() => Look.Wear(Expression);

    public void SetTalk(DialogSetting line)
    {
        m_TalkArea.Active = true;
        m_TalkName.Content = line.TalkName;
        m_TalkDialog.Content = line.Content;
    }

    protected abstract IEnumerator LoadSpine(HeroSetting hero);

    /// <summary>What a touch is answered with, if anything, and its place in the hero's list.</summary>
    protected abstract (DialogSetting? Line, int Position) ChooseAnswer();

    protected DialogSetting? OwnLine(uint number) => Hero == null || number == 0 ? null : Settings.Dialog.Find((Hero.Id * LinesOfHero) + number);

    /// <summary>Brings a figure that has just come to life.</summary>
    protected void Greet(DialogSetting? line)
    {
        SetAnim();
        // Nobody is to be heard who can't be seen.
        if (line != null && Object.IsActiveInScene)
            Say(line);
        else if (line != null)
            SetTalk(line);
        SetEyeAction();
    }

    protected override void OnCreated()
    {
        Touch.Clicked = ClickHero;
        m_TalkArea.Active = false;
    }

    // The mouth waits a little: a voice may still be loading, and a line without one is spoken too.
    protected override void OnUpdate()
    {
        if (Look.Talks && (_saidFor += Clock.Delta) >= ShortestPause && Sound is not { IsMainVoicePlaying: true })
            Look.Talks = false;
    }

    protected override void OnDestroyed() => _load?.Stop();

    private void ClickHero()
    {
        if (Hero == null || Clock.Time - m_ClickTime < ShortestPause || ChooseAnswer() is not ({ } line, var position))
            return;
        m_ClickTime = Clock.Time;
        DialogTimes++;
        NowExpressionType = GetFreeTalkExpression(position);
        SetAnim();
        Say(line);
    }

    private void Say(DialogSetting line)
    {
        Sound?.DestroyVoice();
        if (line.Voice.Length > 0)
            Sound?.PlayVoice($"{line.VoicePack}/{line.Voice}");
        (Look.Talks, _saidFor) = (true, 0);
        SetTalk(line);
    }
}
