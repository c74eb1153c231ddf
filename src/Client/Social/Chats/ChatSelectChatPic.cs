using Vyr.Engine;

namespace ChatSpace;

/// <summary>All stickers, to send one with a tap.</summary>
public sealed class ChatSelectChatPic : Component
{
    public const string Folder = "BannerChatPic";

    [Wired] private ListView Stickers = null!;

    private Sprite[] m_AllChatPics = [];

    /// <summary>Gets the name of the chosen sticker.</summary>
    public Action<string>? OnClickChatPicObj { get; set; }

    public bool IsShow => Object.Active;

    /// <summary>Messages come from others, so what isn't a plain name is no sticker.</summary>
    public static string? PathOf(string sticker) => sticker.All(letter => char.IsLetterOrDigit(letter) || letter == '_') ? $"{Folder}/{sticker}" : null;

    public void Show(bool active)
    {
        Object.Active = active;
        if (!active || m_AllChatPics.Length > 0)
            return;
        m_AllChatPics = Asset.LoadAll<Sprite>(Folder);
        Stickers.Show<Button>(m_AllChatPics.Length, (cell, i) =>
        {
            cell.Object.Find("Pic")!.Get<Image>()!.Sprite = m_AllChatPics[i];
            cell.Clicked = () => OnClickChatPicObj?.Invoke(m_AllChatPics[i].Name);
        });
    }
}
