namespace GameCore.SecretChatGameCore;

public enum SecretRelationType
{
    None = 0,

    /// <summary>An open private chat.</summary>
    Secret = 1,

    /// <summary>The partner is blocked.</summary>
    Black = 2,
}
