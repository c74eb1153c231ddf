using System.Numerics;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>What a timeline is told about the scene that it plays in.</summary>
public sealed class TimeLineEditorParameter
{
    public Camera? MainCamera;
    public Vector3 LookAt;
    public float Distance;
    public MeshView? MeshBackgroundBattle, MeshBackgroundSpecial, MeshBackgroundCutIn;
    public SpriteView? SpriteBackgroundBattle, SpriteBackgroundSpecial, SpriteBackgroundCutIn;
    public Image? ImageBackgroundBattle, ImageBackgroundSpecial, ImageBackgroundCutIn;
    public Template? DamageValuePrefab;

    /// <summary>The cut-in for an attacker who faces left, and for one who faces right. Left empty, the timeline's own stay.</summary>
    public Template? SetInPrefab, SetInReversePrefab;
}
