namespace BattleSpace;

/// <summary>What a timeline lets a figure play, kept so that it can be played again when the figure turns.</summary>
public class UnitAnimData
{
    public BattleCharacterAnimateMode ActionMode;
    public BattleCharPicDir PicFacing;
    public BattleCharacterAnimatorState State;
    public BattleCharAnimatorDir AnimatorFacing;
    public int startFrame;
    public int endFrame;

    /// <summary>The name of the frames or of the clip.</summary>
    public string actionName = "";

    public bool loop;

    /// <summary>Frames a second.</summary>
    public float scale;

    /// <summary>Of a clip.</summary>
    public float Speed = 1;
}
