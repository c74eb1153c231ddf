using Vyr.Engine;

namespace ChatSpace;

/// <summary>The chat's stickers, which open above the line to write in.</summary>
public sealed class ChatSelectChatPic : Component
{
    public const string Folder = "BannerChatPic";

    [Wired] private StickerPages Stickers = null!;

    /// <summary>Gets the name of the chosen sticker.</summary>
    public Action<string>? OnClickChatPicObj
    {
        set => Stickers.Chosen = value;
    }

    public bool IsShow => Object.Active;

    /// <summary>Messages come from others, so what isn't a plain name is no sticker.</summary>
    public static string? PathOf(string sticker) => sticker.All(letter => char.IsLetterOrDigit(letter) || letter == '_') ? $"{Folder}/{sticker}" : null;

    public void Show(bool active) => Object.Active = active;
}
