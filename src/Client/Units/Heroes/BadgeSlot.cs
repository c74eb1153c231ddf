/*
 * Draws one badge place from a hero's badges and reports presses to its owner. Slot must be set
 * before SetData, which uses it to pick the badge and keeps it in BadgeData for the owner to read.
 * The selection is stored as the active state of the Select object, so the mark and the value
 * can't differ.
 */
using GameCore;
using GameCore.BadgesGameCore;
using ItemSpace;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>A place for a badge.</summary>
public sealed class BadgeSlot : GameComponent
{
    private const uint LevelString = 1588;

    [Wired] private Image Rarity = null!;
    [Wired] private Image IconVal = null!;
    [Wired] private SceneObject Plus = null!;
    [Wired] private Text UpLevelText = null!;
    [Wired] private Button MyButton = null!;
    [Wired] private SceneObject Select = null!;
    [Wired] private SceneObject LockIcon = null!;
    [Wired] private SceneObject BadgeUpParticle = null!;

    public Action<BadgeSlot>? OnClickBadgeSlot { get; set; }

    /// <summary>Counted from 1, as the server does.</summary>
    public byte Slot { get; set; }

    public BadgeData? BadgeData { get; private set; }

    public bool IsSelect
    {
        get => Select.Active;
        set => Select.Active = value;
    }

    /// <summary>Shows the badge among a hero's that sits here, if there is one.</summary>
    public void SetData(IEnumerable<BadgeData> badges)
    {
        // Without a match this is null, and the lines below then draw an empty place: plus shown,
        // lock hidden, no badge icon and no level.
        BadgeData = badges.FirstOrDefault(badge => badge.Slot == Slot);
        Plus.Active = BadgeData == null;
        LockIcon.Active = BadgeData?.State == (byte)BadgeData.BadgeState.Locked;
        Rarity.Load(Settings.Items.Find(BadgeData?.SettingId ?? 0)?.RarityPicPath());
        IconVal.Load(BadgeData?.GetSetting(Settings) is { } row ? $"IconBadge/{row.PicName}" : null);
        // A badge at level 0 shows no level, just like an empty place.
        UpLevelText.Content = BadgeData is { Level: > 0 and var level } ? Settings.Strings.Format(LevelString, level) : "";
    }

    /// <summary>Celebrates a new level of the badge.</summary>
    public void ShowAni()
    {
        // Switching off first restarts the effect; if it were still active from the last level,
        // setting true alone would change nothing.
        BadgeUpParticle.Active = false;
        BadgeUpParticle.Active = true;
    }

    protected override void OnCreated() => MyButton.Clicked = () => OnClickBadgeSlot?.Invoke(this);
}
