namespace GameCore;

/// <summary>How experience turns into levels, for heroes and monsters alike.</summary>
public static class LevelUp
{
    /// <summary>The highest level of a player, and so of heroes and monsters, who never outgrow theirs.</summary>
    public static int GetHighestLevel(this GameSettingContext settings) =>
        settings.TryGetSysVal(SysValSetting.ID.CharacterMaxLv, out int level) ? level : settings.Exps.Count;

    /// <summary>
    /// Gives a unit the experience of items. It stops one point before the level that would pass its player's own, and keeps
    /// that much for when the player has grown.
    /// </summary>
    /// <returns>Whether it has gained a level.</returns>
    public static bool Feed(GameSettingContext settings, Func<ExpSetting, uint> getNeed, ref int level, ref uint exp, int characterLevel, long addExp)
    {
        var oldLevel = level;
        AddExp(settings, getNeed, ref level, ref exp, out _, out _, int.MaxValue, 1, addExp);
        if (level > characterLevel)
            (level, exp) = (characterLevel, Math.Max(settings.Exps.Find((uint)characterLevel + 1) is { } next ? getNeed(next) : 0, 1) - 1);
        return level > oldLevel;
    }

    /// <param name="getNeed">The experience that reaching the row's level takes; 0 means that it cannot be reached.</param>
    /// <param name="maxExp">What the next level takes; 0 at the highest level.</param>
    /// <param name="costScale">Scales what a level takes.</param>
    /// <returns>Whether anything changed.</returns>
    internal static bool AddExp(
        GameSettingContext settings, Func<ExpSetting, uint> getNeed,
        ref int level, ref uint exp, out bool levelUp, out long maxExp, int maxLevel, float costScale, long addExp)
    {
        levelUp = false;
        var total = exp + addExp;
        while (level < maxLevel && settings.Exps.Find((uint)(level + 1)) is { } next && getNeed(next) is var need and not 0)
        {
            var cost = need * costScale;
            if (cost > total)
            {
                maxExp = need;
                exp = unchecked((uint)total);
                return true;
            }
            // A cost of many digits is rounded as a float and may exceed what it was compared with.
            total -= Math.Min((long)cost, total);
            level++;
            levelUp = true;
        }
        // The highest level gathers nothing.
        maxExp = 0;
        var changed = levelUp || exp != 0;
        exp = 0;
        return changed;
    }
}
