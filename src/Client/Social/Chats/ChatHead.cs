using GameCore.ChatsGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace ChatSpace;

/// <summary>The picture of somebody in a chat: the hero who stands for them, and their level.</summary>
public sealed class ChatHead : GameComponent
{
    [Wired(".")] private Button Btn = null!;
    [Wired] private Image HeroPic = null!;
    [Wired] private Text LvText = null!;

    public Action? Clicked
    {
        set => Btn.Clicked = value;
    }

    /// <param name="person">Nothing for somebody whom nobody knows any longer.</param>
    public void SetData(ChatCharacterData? person)
    {
        var hero = person == null ? null : Settings.Heros.Find(person.SetHeroSettingId);
        HeroPic.Load(hero?.IconPath());
        LvText.Content = $"{person?.Level ?? 1}";
    }
}
