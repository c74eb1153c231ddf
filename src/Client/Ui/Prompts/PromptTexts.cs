using GameCore;

namespace Vyr.Ui;

/// <summary>The words that prompts use when their caller names none.</summary>
internal static class PromptTexts
{
    public const uint OkString = 13;
    public const uint CancelString = 14;

    /// <summary>The caption, or the text of the id if there is none.</summary>
    public static string Or(string? caption, uint stringId) => string.IsNullOrEmpty(caption) ? Get(stringId) : caption;

    public static string Get(uint stringId) =>
        GData.Instance.GetService<GameSettingContext>()?.Strings?.GetString(stringId) ?? "";
}
