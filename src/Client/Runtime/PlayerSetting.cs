using GameCore.CharactersGameCore;

namespace Vyr.Runtime;

/// <summary>The options of the player whose character is loaded.</summary>
public class PlayerSetting
{
    /// <summary>Switches to the options of a character.</summary>
    public virtual void SetPref(CharacterData character)
    {
    }

    /// <summary>The character has reached another story flag.</summary>
    public virtual void SetMainFlag(CharacterData character)
    {
    }
}
