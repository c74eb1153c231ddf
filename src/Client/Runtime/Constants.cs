/*
 * Keeps the asset paths, the times of battle moves and the battle numbers that the game shares.
 * All are compile-time constants, so another assembly that uses one holds its own copy and must be
 * rebuilt when the value changes.
 */
namespace Vyr.Runtime;

/// <summary>Values that hold for the whole game.</summary>
public static class Constants
{
    public const string BundleAssetPathPrefix = "Assets/Bundles/";
    /// <summary>
    /// A pattern for string.Format. It has no file ending, unlike the card and head patterns below.
    /// </summary>
    public const string SPRITE_HERO_SOURCE_PATH = "Assets/Bundles/HeroSD/{0}";
    /// <summary>
    /// With 7 for {0} this gives Assets/Bundles/HeroCard/HeroCard_7.png.
    /// </summary>
    public const string HEROCARD_SOURCE_PATH = "Assets/Bundles/HeroCard/HeroCard_{0}.png";
    public const string HEROHEAD_SOURCE_PATH = "Assets/Bundles/HeroHead/HeroHead_{0}.png";
    public const string HEROHEAD2_SOURCE_PATH = "Assets/Bundles/HeroHead2/HeroHead2_{0}.png";
    /// <summary>
    /// The argument is the whole file name before the ending; no prefix is added as for the hero
    /// heads.
    /// </summary>
    public const string ENEMYHEAD_SOURCE_PATH = "Assets/Bundles/HeroHeadMonster/{0}.png";
    /// <summary>
    /// This folder and the two below end in a slash, so a name can be put directly behind them.
    /// </summary>
    public const string DIALOGVYR_PATH = "Assets/Bundles/DialogVyr/";
    public const string BATTLEVYR_PATH = "Assets/Bundles/BattleVyr/";
    public const string STAGEINFOVYR_PATH = "Assets/Bundles/StageInfoVyr/";

    /// <summary>The folder of the frames behind icons.</summary>
    public const string IconBgAtlasPatch = "Assets/Bundles/GUI_Common/IconBg/IconBg";

    // Seconds that the moves of battle figures, camera and panels take.
    public const float BATTLE_MOVE_DUR = 0.33f;
    /// <summary>
    /// Each time is a literal of its own, so changing one leaves the others at 0.33.
    /// </summary>
    public const float BATTLE_COST_DUR = 0.33f;
    public const float BATTLE_SKILL_DUR = 0.33f;
    public const float BATTLE_DMG_DUR = 0.33f;
    public const float BATTLE_CMD_ROTATION = 0.33f;
    public const float BATTLE_CMD_ALPHA = 0.33f;
    public const float BATTLE_CMD_SKILLLIST = 0.33f;
    public const float BATTLE_EDIT_PARTY_RIGHT = 0.33f;
    public const float BATTLE_EDIT_PARTY_INFO = 0.33f;
    public const float BATTLE_SELECT_DIRECT_TIP = 0.33f;
    public const float BATTLE_STAGE_INFO = 0.33f;
    public const float BATTLE_LAUNCH_COUNT_TEXT = 0.33f;
    public const float BATTLE_CAMERAROTE_DUR = 0.33f;
    public const float BATTLE_CAMERAFOCUS_DUR = 0.33f;
    public const float BATTLE_STAGEINFOL_DUR = 0.33f;

    /// <summary>
    /// The sign is part of the value: added to 10, this gives 8, while BATTLE_RAPRECOVER gives 13.
    /// </summary>
    public const int BATTLE_MOVERAP = -2;
    public const int BATTLE_ATKRAP = -2;
    public const int BATTLE_RAPRECOVER = 3;
    public const int BATTLEMAP_LAYER = 20;

    // What a hit counts for, by the side of the target that it meets.
    public const float BATTLE_HIT_FRONT = 0.8f;
    /// <summary>
    /// Taken as a factor, the side leaves a value of 100 as it is, the front makes it 80 and the
    /// back 150.
    /// </summary>
    public const float BATTLE_HIT_SIDE = 1.0f;
    public const float BATTLE_HIT_BACK = 1.5f;

    public const float BATTLECELL_SHOW_DUR = 0.08f;
    public const int BATTLE_AOYIPOWERMAX = 100;
    public const int AOYIPOWER_HIT = 15;
    public const int AOYIPOWER_HITTED = 15;
    public const float BATTLE_FLICKER_DUR = 2.0f;
}
