/*
 * Holds the hero or monster chosen for one slot and draws it. Both SetPic overloads keep the
 * stored unit and the picture in step: they set the unit and then pass the names of its pictures
 * to Show, or nulls for an empty slot. A tap hands the slot itself to ClickAction, so one handler
 * can serve several slots.
 */
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace ExploreSpace;

/// <summary>The place of one hero or monster in an exploration.</summary>
public sealed class ExploreSlotObj : GameComponent
{
    [Wired] private Atlas ElementAtlas = null!;
    [Wired] private Atlas IconHeroRankAtlas = null!;
    [Wired] private Button SlotBtn = null!;
    [Wired] private Image HeadPic = null!;
    [Wired] private Image RankBlock = null!;
    [Wired] private Image Element = null!;
    [Wired] private SceneObject EmptyMark = null!;

    public HeroData? m_Hero { get; private set; }

    public MonsterData? m_Monster { get; private set; }

    public Action<ExploreSlotObj>? ClickAction { get; set; }

    /// <summary>The one who is there already leaves instead.</summary>
    public void SetPic(HeroData hero)
    {
        // The row is null in two cases, and both empty the slot: the same hero is chosen again, or
        // his setting isn't found. With hero A in the slot, choosing A clears it and choosing B
        // replaces him.
        var row = m_Hero?.Id == hero.Id ? null : Settings.Heros.Find(hero.SettingId);
        m_Hero = row == null ? null : hero;
        Show(row?.IconPath(), row?.RareBlockName(), row?.ElementPicName());
    }

    /// <inheritdoc cref="SetPic(HeroData)"/>
    public void SetPic(MonsterData monster)
    {
        var row = m_Monster?.Id == monster.Id ? null : Settings.Monsters.Find(monster.SettingId);
        m_Monster = row == null ? null : monster;
        Show(row?.IconPath(), row?.FrameName(), row?.ElementPicName());
    }

    public void SetSlotBtnEnable(bool enable)
    {
        SlotBtn.Enabled = enable;
        // Locking hides the empty mark, but unlocking doesn't bring it back, so a filled slot
        // never gains one here.
        EmptyMark.Active &= enable;
    }

    protected override void OnCreated() => SlotBtn.Clicked = () => ClickAction?.Invoke(this);

    private void Show(string? portrait, string? frame, string? element)
    {
        // The portrait alone decides whether the slot looks empty.
        EmptyMark.Active = portrait == null;
        HeadPic.Load(portrait);
        RankBlock.Show(frame == null ? null : IconHeroRankAtlas[frame]);
        Element.Show(element == null ? null : ElementAtlas[element]);
    }
}
