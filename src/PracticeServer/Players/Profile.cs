using GameCore.ChatsGameCore;

namespace PracticeServer.Players;

public static class Profile
{
    /// <summary>What others see of a player beside a message.</summary>
    public static ChatCharacterData ToChatCharacter(this Player player) => new()
    {
        Id = player.Id,
        Name = player.Character.Name,
        SetHeroSettingId = player.Character.SetHeroSettingId,
        Level = player.Character.Level,
        UpdateTime = player.Character.LoginTime,
    };
}
