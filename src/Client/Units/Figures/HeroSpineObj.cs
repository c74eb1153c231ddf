using System.Collections;
using GameCore;
using GameCore.HerosGameCore;
using Norv.Utilities;
using Vyr.Engine;
using Vyr.Sound;

namespace Vyr.Units;

/// <summary>The player's chosen hero as a large figure that greets them and answers a touch.</summary>
public sealed class HeroSpineObj : Component
{
    private const uint LinesOfHero = 10000;
    private const uint Greeting = 2;

    /// <summary>Answers from the last ones on are for those who have listened to this many.</summary>
    private const int LinesBeforeMore = 5;

    private const float ShortestPause = 1;
    private const float LongestSilence = 2.5f;

    private static readonly uint[] Answers = [7, 8, 9, 10, 11, 12, 13];

    [Wired] private HeroFace Face = null!;
    [Wired] private Button Touch = null!;
    [Wired] private SceneObject TalkArea = null!;
    [Wired] private Text TalkName = null!;
    [Wired] private Text TalkDialog = null!;

    private readonly MersenneTwister _random = new();
    private HeroSetting? m_hero;
    private int m_DialogTimes;
    private double m_ClickTime = double.NegativeInfinity;
    private Routine? _talk;

    /// <summary>Chooses what is said next, where the hero's own lines don't fit; 0 for nothing.</summary>
    public Func<uint>? ChooseLine { get; set; }

    private static GameSettingContext Settings => GData.Instance.GetRequiredService<GameSettingContext>();

    public void SetData(uint heroId)
    {
        m_hero = Settings.Heros.Find(heroId);
        if (m_hero == null)
            return;
        m_DialogTimes = 0;
        Face.SetHero(m_hero);
        SayNext(Greeting, ExpressionType.Normal);
    }

    protected override void OnCreated()
    {
        Touch.Clicked = Answer;
        TalkArea.Active = false;
    }

    private void Answer()
    {
        if (m_hero == null || Clock.Time - m_ClickTime < ShortestPause)
            return;
        var choice = _random.Next(0, m_DialogTimes < LinesBeforeMore ? LinesBeforeMore : Answers.Length);
        if (!SayNext(Answers[choice], GetFreeTalkExpression(m_hero, choice)))
            return;
        m_ClickTime = Clock.Time;
        m_DialogTimes++;
    }

    private static ExpressionType GetFreeTalkExpression(HeroSetting hero, int answer) => answer switch
    {
        0 => hero.TalkExpression1,
        1 => hero.TalkExpression2,
        2 => hero.TalkExpression3,
        3 => hero.TalkExpression4,
        4 => hero.TalkExpression5,
        5 => hero.MoreExpression1,
        6 => hero.MoreExpression2,
        _ => ExpressionType.Normal,
    };

    private bool SayNext(uint ownLine, ExpressionType expression) =>
        m_hero != null && Say(ChooseLine?.Invoke() ?? m_hero.Id * LinesOfHero + ownLine, expression);

    private bool Say(uint line, ExpressionType expression)
    {
        if (m_hero == null || Settings.Dialog.Find(line) is not { } dialog)
            return false;
        Face.Show(m_hero, expression);
        TalkName.Content = dialog.TalkName;
        TalkDialog.Content = dialog.Content;
        _talk?.Stop();
        _talk = StartRoutine(Talk(dialog.Voice.Length == 0 ? null : $"{dialog.VoicePack}/{dialog.Voice}"));
        return true;
    }

    /// <summary>The mouth moves while the voice is heard; the words stay a little longer.</summary>
    private IEnumerator Talk(string? voice)
    {
        TalkArea.Active = true;
        Face.Talk(true);
        var sound = GData.Instance.GetService<SoundManager>();
        sound?.DestroyVoice();
        if (voice != null)
            sound?.PlayVoice(voice);
        yield return Wait.Seconds(ShortestPause);
        yield return Wait.While(() => sound is { IsMainVoicePlaying: true });
        Face.Talk(false);
        yield return Wait.Seconds(LongestSilence);
        TalkArea.Active = false;
    }
}
