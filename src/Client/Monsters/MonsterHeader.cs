using Assets.Modules.Battle;
using GameCore.MonstersGameCore;
using HeroSpace;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>Who a monster is, at a glance, with its figure on a little stage.</summary>
public sealed class MonsterHeader : UnitHeader
{
    private const float LeaveWay = 450;
    private const float LeaveTime = 0.25f;

    [Wired] private ImageHeroAni[] HeroPic = null!;

    private MonsterSetting? _kind;
    private int _slot;

    public void SetData(BHero monster)
    {
        if (monster.xmlMonster is not { } kind)
            return;
        // The figure keeps moving while only numbers change.
        if (_kind != kind)
            Enter(kind, ImageHeroAni.AniState.Wait);
        ShowFacts(monster, monster.pName, kind.RarePicName(), kind.ElementPicName());
    }

    /// <summary>The figure slides out, and that of a neighbour drops in.</summary>
    /// <param name="way">1 if the neighbour is the next one, -1 if it is the one before.</param>
    public void SwitchHeroAni(MonsterSetting kind, int way)
    {
        var leaving = HeroPic[_slot];
        // One that is still loading must not drop in after all.
        leaving.SetAniState(ImageHeroAni.AniState.Wait);
        leaving.RunTweenPosition(default, new(-way * LeaveWay, 0, 0), LeaveTime, 1);
        leaving.RunTweenAlpha(1, 0, LeaveTime, 1);
        _slot = 1 - _slot;
        Enter(kind, ImageHeroAni.AniState.Show);
    }

    private void Enter(MonsterSetting kind, ImageHeroAni.AniState state)
    {
        _kind = kind;
        var figure = HeroPic[_slot];
        figure.SetData(kind);
        figure.TwnP.Enabled = figure.TwnA.Enabled = false;
        figure.Object.LocalPosition = default;
        figure.SetAlpha(1);
        figure.SetAniState(state);
    }
}
