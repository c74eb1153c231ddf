namespace GameCore.CharactersGameCore;

/// <summary>What a player changes about the character, and what the request carries for it.</summary>
public enum ChangeDataType : byte
{
    /// <summary>The text is the new name.</summary>
    ChangeName = 1,

    /// <summary>The text is the new profile text.</summary>
    ChangeDescription = 2,

    /// <summary>The id is a hero's.</summary>
    SetHero = 3,

    /// <summary>The id is a story flag's.</summary>
    SetMainFlag = 4,

    /// <summary>The id is a main tutorial group.</summary>
    SetTutorialFlag = 5,

    /// <summary>The id is a side tutorial group.</summary>
    SetDispersionTutorialFlag = 6,

    /// <summary>The id is a <see cref="CharacterData.SkipTutorialState"/>.</summary>
    SetSkipTutorialState = 7,

    /// <summary>The notice of the server was shown.</summary>
    SetAlertShow = 8,
}
