namespace GameCore.MultiQuestGroupGameCore;

public static class MultiQuestGroupExtension
{
    /// <summary>The event whose days are counted from the creation of the character.</summary>
    public const uint CreateRoleMultiQuestGroupGroupId = 1;
}
