/*
 * Fills one cell for a piece of hero equipment, either as an owned piece with its step or as a
 * locked one with its unlock condition. SetData draws everything from the piece's setting plus the
 * optional owned record, and a null record is what marks the piece as locked. It also keeps the
 * setting, which a click then hands to onClickBtn. The selection mark stands apart: SetData leaves
 * it alone, so whoever reuses a cell has to set IsSelected too.
 */
using Assets.Modules.Battle;
using Assets.Modules.Items;
using GameCore;
using GameCore.HeroEquipsGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>A piece that can be worn, or what is still asked for it.</summary>
public sealed class SelectEquipObj : GameComponent
{
    private const uint ProgressString = 1710;

    [Wired(".")] private Button Btn = null!;
    [Wired] private Image Frame = null!;
    [Wired] private Image Icon = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text Note = null!;
    [Wired] private SceneObject StrengthenArea = null!;
    [Wired] private Image StepFrame = null!;
    [Wired] private Text StrengthenText = null!;
    [Wired] private SceneObject Lock = null!;
    [Wired] private SceneObject EquipMark = null!;
    [Wired] private SceneObject SelectArea = null!;

    private HeroEquipSetting? _piece;

    public Action<HeroEquipSetting>? onClickBtn { get; set; }

    public bool IsSelected
    {
        set => SelectArea.Active = value;
    }

    /// <param name="owned">Nothing for a piece that is still locked.</param>
    public void SetData(BHero hero, HeroEquipData? owned, HeroEquipSetting piece)
    {
        _piece = piece;
        Frame.Load(ItemExtensions.FrameFolder + HeroEquipExtensions.GetIconRankName(piece.Rarity));
        Icon.Load(piece.IconPath());
        Name.Content = piece.EquipName;
        Lock.Active = owned == null;
        EquipMark.Active = owned is { IsEquiped: true };
        StrengthenArea.Active = owned != null;
        // Null is loaded both for a locked piece and for a step outside 0 to 9, where the icon
        // name comes back empty. Steps share frames in pairs: 4 and 5 both give icon_bg_3.
        StepFrame.Load(owned != null && GetStrengthenIcon(owned.Step) is { Length: > 0 } frame ? ItemExtensions.FrameFolder + frame : null);
        // A locked piece leaves the number blank here, which goes unseen because StrengthenArea
        // was switched off above.
        StrengthenText.Content = $"+ {owned?.Step}";
        Note.Content = owned != null ? "" : piece.GetUnLockText(Settings) + GetProgress(hero, piece, Settings);
    }

    /// <summary>The frame that tells how far a piece is strengthened; none beyond the ninth step.</summary>
    public static string GetStrengthenIcon(int step) => step is >= 0 and <= 9 ? $"icon_bg_{(step / 2) + 1}" : "";

    protected override void OnCreated() => Btn.Clicked = () =>
    {
        // A click that comes before the first SetData has no piece to report and is dropped.
        if (_piece != null)
            onClickBtn?.Invoke(_piece);
    };

    /// <summary>
    /// The item count is capped at the amount asked, so 7 held of 5 reads as 5 of 5, while the
    /// hero's level is shown uncapped. Other conditions add nothing to the unlock text.
    /// </summary>
    private static string GetProgress(BHero hero, HeroEquipSetting piece, GameSettingContext settings) => piece.UnlockCondition switch
    {
        UnlockCondition.CostItem => " " + settings.Strings.Format(
            ProgressString, Math.Min(Service<ItemManager>().GetItemCount((uint)piece.CondParam1), piece.CondParam2), piece.CondParam2),
        UnlockCondition.HeroLV => " " + settings.Strings.Format(ProgressString, hero.Level, piece.CondParam1),
        _ => "",
    };
}
