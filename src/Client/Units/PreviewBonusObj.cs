/*
 * Shows one bonus of a skill as a buff icon with its duration, and prepares the words of its tip.
 * SetData fills the icon, the duration and the tip text. A click then opens the tip with that text
 * and hands this object to OnClickBonusObj. The opened tip is kept in _tip, so that HideTip can
 * close it.
 */
using GameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace Vyr.Units;

/// <summary>One of the things that a skill does beside its hit. A click says it in words.</summary>
public sealed class PreviewBonusObj : GameComponent
{
    private const uint BeforeHitString = 1642;
    private const uint AfterHitString = 1643;

    [Wired(".")] private Button Btn = null!;
    [Wired] private Image Icon = null!;
    [Wired] private Text Duration = null!;
    [Wired] private Atlas IconBuffAtlas = null!;

    private string _tipText = "";
    private NoteTip? _tip;

    public Action<PreviewBonusObj>? OnClickBonusObj { get; set; }

    public BonusData? bonusData { get; private set; }

    public void SetData(BonusData? bonus, bool isBonusThenDmg)
    {
        // An absent bonus or one without an effect is only logged; whatever was set before stays
        // as it is.
        if (bonus is null or { bonusEffect: BonusEffect.None })
        {
            EngineLog.Error("bonus data is null");
            return;
        }

        bonusData = bonus;
        // For a buff the value is the id to look up in Settings.Buffs. An effect that cannot be
        // read counts as 0.
        var (isBuff, value) = (bonus.bonusEffect == BonusEffect.Buff, bonus.ReadEffect<uint>() ?? 0);
        Icon.SetImage(isBuff && Settings.Buffs.Find(value) is { } buff ? IconBuffAtlas[buff.Icon] : null, isResize: false);
        Duration.Content = isBuff ? $"{bonus.Bonus_dur}" : "";
        // The tip opens with string 1642 or 1643, depending on the side of the hit, and an effect
        // without words adds nothing to it.
        _tipText = Settings.GetString(isBonusThenDmg ? BeforeHitString : AfterHitString)
            + (isBuff ? bonus.SetEffectDesc(Settings) : StringOf(bonus.bonusEffect) is { } text ? Settings.Strings.Format(text, value) : "");
    }

    public void ShowTip()
    {
        if (bonusData != null)
            _tip = NoteTip.Show(Object, _tipText);
    }

    public void HideTip() => _tip.OrNone()?.Close();

    protected override void OnCreated() => Btn.Clicked = () =>
    {
        ShowTip();
        OnClickBonusObj?.Invoke(this);
    };

    private static uint? StringOf(BonusEffect effect) => effect switch
    {
        BonusEffect.RemoveLastBuff => 1654,
        BonusEffect.RemoveLastDebuff => 1655,
        BonusEffect.ImmediateKillRate => 1650,
        BonusEffect.Knock => 1651,
        BonusEffect.RapSteal => 1653,
        BonusEffect.AoyiPowerSteal => 1649,
        BonusEffect.RapGet => 7044,
        BonusEffect.AoyiPowerGet => 7045,
        BonusEffect.MonsterCaptureRate1K => 1652,
        _ => null,
    };
}
