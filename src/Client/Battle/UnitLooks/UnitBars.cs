using System.Collections;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>What stands above a unit's head: its gauges, its element and what lies on it. It is only told values.</summary>
public sealed class UnitBars : Component
{
    private const float HpTime = 0.75f;

    private static readonly Wait LockTime = Wait.Seconds(1.5f);

    [Wired] private Image m_HeroHP = null!;
    [Wired] private Image m_HeroHPFlicker = null!;
    [Wired] private Image m_AttrIcon = null!;
    [Wired] private Image m_TypeAttrIcon = null!;
    [Wired] private Text m_RAP = null!;
    [Wired] private SceneObject m_MaxAoyi = null!;
    [Wired] private SceneObject AoyiBar = null!;
    [Wired] private Image AoyiVal = null!;
    [Wired] private SceneObject m_BuffArea = null!;
    [Wired] private Text m_BuffCount = null!;
    [Wired] private SceneObject m_DeBuffArea = null!;
    [Wired] private Text m_DeBuffCount = null!;
    [Wired] private SceneObject m_ImportantBuffArea = null!;
    [Wired] private Image m_ImportantBuff = null!;
    [Wired] private Text m_EditProb = null!;
    [Wired] private SceneObject ChosenMark = null!;
    [Wired] private Image RapPlate = null!;
    [Wired] private Atlas SDTitleAtlas = null!;
    [Wired] private Atlas ElementAtlas = null!;
    [Wired] private Atlas IconBuffAtlas = null!;

    /// <summary>Runs the routines: the bars are hidden at times, and must be right when they come back.</summary>
    private Component _runner = null!;

    private Routine? m_ShowUpdateCor;
    private Routine? m_ShowImportantBuffCor;

    /// <summary>The share of the hit points that the last show left, from which the next one starts.</summary>
    public float oldHpRate { get; set; } = 1;

    public void RunOn(Component runner) => _runner = runner;

    /// <param name="bar">The sprite that tells the side; none keeps the one that is there.</param>
    public void ShowKind(string? bar, HeroElement element, DamageType damageType)
    {
        if (bar != null)
            m_HeroHP.Show(SDTitleAtlas[bar]);
        m_AttrIcon.Show(ElementAtlas[GUIExtensions.ElementPicName(element)]);
        m_TypeAttrIcon.Show(ElementAtlas[GUIExtensions.TypeAttrPicName(damageType)]);
    }

    public void ShowHp(float rate)
    {
        m_ShowUpdateCor?.Stop();
        (m_HeroHP.FillAmount, m_HeroHPFlicker.FillAmount) = (rate, 0);
    }

    /// <summary>After a hit the bar drops and a pale piece shrinks after it; after healing it grows into that piece.</summary>
    public void AnimateHp(bool isHit, float rate, Action? onEnd)
    {
        ShowHp(rate);
        if (_runner.Object.IsActiveInScene)
            m_ShowUpdateCor = _runner.StartRoutine(MoveHp(isHit ? m_HeroHPFlicker : m_HeroHP, rate, onEnd));
        else
            onEnd?.Invoke();
    }

    /// <summary>Takes the share as the one that is seen, whether or not a show has led there.</summary>
    public void SettleHp(float rate)
    {
        oldHpRate = rate;
        if (m_ShowUpdateCor is not { IsRunning: true })
            ShowHp(rate);
    }

    public void ShowRap(int rap) => m_RAP.Content = $"{rap}";

    public void ShowSpent(bool isSpent) => RapPlate.Color = m_RAP.Color = UnitBody.ColorOf(isSpent);

    public void ShowChosen(bool isChosen) => ChosenMark.Active = isChosen;

    public void ShowFullAoyi(bool isFull) => m_MaxAoyi.Active = isFull;

    /// <param name="rate">None hides the bar.</param>
    public void ShowAoyiBar(float? rate)
    {
        AoyiBar.Active = rate != null;
        AoyiVal.FillAmount = rate ?? 0;
    }

    public void ShowBuffCounts(int buffs, int debuffs)
    {
        (m_BuffArea.Active, m_BuffCount.Content) = (buffs > 0, $"{buffs}");
        (m_DeBuffArea.Active, m_DeBuffCount.Content) = (debuffs > 0, $"{debuffs}");
    }

    /// <summary>Shows in turn what keeps the unit from acting freely.</summary>
    public void ShowLocks(IReadOnlyList<BuffType> locks)
    {
        StopLocks();
        m_ImportantBuffArea.Active = locks.Count > 0;
        if (locks.Count > 0)
            m_ShowImportantBuffCor = _runner.StartRoutine(Cycle([.. locks.Select(type => IconBuffAtlas[IconOf(type)])]));
    }

    public void StopLocks() => m_ShowImportantBuffCor?.Stop();

    /// <summary>The designer's label; an empty text hides it.</summary>
    public void ShowLabel(string text, Color color) => (m_EditProb.Object.Active, m_EditProb.Content, m_EditProb.Color) = (text != "", text, color);

    private static string? IconOf(BuffType type) => type switch
    {
        BuffType.CANNOT_MOVE => "DeBuff_1021",
        BuffType.CANNOT_SKILL => "DeBuff_1022",
        BuffType.CANNOT_ACT => "DeBuff_1023",
        BuffType.FREEZE => "DeBuff_1026",
        BuffType.FORCE_TARGET => "DeBuff_1038",
        _ => null,
    };

    private IEnumerator Cycle(Sprite?[] icons)
    {
        for (var i = 0; ; i = (i + 1) % icons.Length)
        {
            m_ImportantBuff.Show(icons[i]);
            yield return LockTime;
        }
    }

    private IEnumerator MoveHp(Image moving, float rate, Action? onEnd)
    {
        var from = oldHpRate;
        m_HeroHPFlicker.FillAmount = rate;
        try
        {
            for (var time = 0f; time < HpTime; time += Clock.Delta)
            {
                moving.FillAmount = float.Lerp(from, rate, time / HpTime);
                yield return null;
            }
        }
        finally
        {
            (m_HeroHP.FillAmount, m_HeroHPFlicker.FillAmount) = (rate, 0);
            onEnd?.Invoke();
        }
    }
}
