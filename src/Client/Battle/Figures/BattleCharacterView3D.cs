/*
 * Loads a figure of meshes and turns it to a point of the world, to which it holds while the
 * camera turns. Load puts up the model, fills _parts and sets IsLoad only if both a MeshView and
 * an Animator are found. Until then, clips and states asked for are dropped, not queued, while a
 * colour waits in _firstColor for the end of Load. LookAtWorldPosition keeps its point in
 * m_TargetPsoition, which ApplyCameraRotate hands to Hold.
 */
using System.Collections;
using System.Numerics;
using GameCore;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

/// <summary>A solid figure of meshes. It looks along its z axis, at a point of the world.</summary>
public sealed class BattleCharacterView3D : BattleCharacterView, IBattleCharacterView
{
    private const float CameraTurnTime = 0.33f;

    private static readonly Vector3 DefaultOffset = new(0, -1.05f, 0);

    private List<WorldGraphic> _parts = [];

    /// <summary>The colour that the figure gets when it has come.</summary>
    private Color? _firstColor;

    private Vector3? m_TargetPsoition;
    private Vector3? InitialLookAt;

    public bool NeedExtraShadow => false;

    public string? CurrentAnimationName => null;

    public int VisibleOrder
    {
        get => 0;
        set { }
    }

    public Color Color
    {
        // IsLoad is set only after a MeshView was found among the parts, so the first one exists.
        get => IsLoad ? _parts[0].Color : default;
        set
        {
            // Before loading _parts is empty and the loop below reaches nothing, so the colour is
            // kept for Load to apply.
            if (!IsLoad)
                _firstColor = value;
            foreach (var part in _parts)
            {
                part.Color = value;
                (part as MeshView)?.IsSeeThrough = value.A < 1;
            }
        }
    }

    public Vector3? LookAtWorldPosition
    {
        get => m_TargetPsoition;
        set
        {
            m_TargetPsoition = value;
            // Null clears the target but keeps the heading, as the point straight ahead is faced
            // instead.
            Face(value ?? Ahead);
        }
    }

    private Vector3 Ahead => Object.Position + Object.Forward;

    public static BattleCharacterView3D Create(SceneObject parent, Vector3 position, uint picID) =>
        Create<BattleCharacterView3D>(parent, position, picID);

    public static IEnumerator CreateIenu(SceneObject parent, Vector3 position, uint picID, Action<BattleCharacterView3D>? OnEnd) =>
        CreateIenu<BattleCharacterView3D>(parent, position, picID, OnEnd);

    public void Hide() => _parts.ForEach(part => part.Enabled = false);

    public void Show() => _parts.ForEach(part => part.Enabled = true);

    /// <summary>The unit turns with the camera; the figure keeps looking where it did.</summary>
    public void ApplyCameraRotate(Vector3 angles)
    {
        // The point is taken once, before the turn: Ahead read later would already have turned
        // with the object.
        if (Object.IsActiveInScene)
            StartRoutine(Hold(m_TargetPsoition ?? Ahead));
    }

    /// <summary>
    /// There is one slot, so a second backup replaces the first.
    /// </summary>
    public void BackupLookAt() => InitialLookAt = m_TargetPsoition;

    public void RestoreLookAt() => LookAtWorldPosition = InitialLookAt;

    public void SetFlip(bool flipX, bool flipY)
    {
    }

    public void SetClipAnim(string name, int start, int end, float speed)
    {
        if (IsLoad && FindClip(OwnName(name)) is { } clip)
            PlayOnce(clip, start, end, speed);
    }

    public void SetAnimatorAnime(string stateName)
    {
        // OwnName swaps only a 'b' in second place: without a state "wb", "wf" is played.
        if (IsLoad)
            PlayState(OwnName(stateName));
    }

    /// <summary>A solid figure has no frames: it plays its motion of that name, or goes on as it is.</summary>
    public void SetFrameAnime(int startIndex, int endIndex, string spriteName, bool loop, float frameRate, bool isDialog)
    {
        // This also replaces a colour still waiting for the load, so an earlier tint does not
        // outlast the call.
        Color = Color.White;
        if (Animator?.Has(OwnName(spriteName)) == true)
            SetAnimatorAnime(spriteName);
    }

    public void RunShowAni(bool showFaceBack) => SetAnimatorAnime("enter");

    /// <summary>
    /// A target set before the start is kept.
    /// </summary>
    protected override void OnStart() => m_TargetPsoition ??= Ahead;

    protected override IEnumerator Load(uint picID)
    {
        var request = Asset.LoadAsync<Template>($"{SDFigures.PathOf(picID)}/prefabs/Mesh");
        yield return request;
        // The figure may have been destroyed while the template loaded. Leaving here keeps IsLoad
        // false.
        if (!this.Alive() || request.Result is not { } template)
            yield break;
        var row = GData.Instance.GetService<GameSettingContext>()?.ModelSettings.Find(picID);
        if (row == null)
            EngineLog.Warning($"Load 3D Character#{picID} setting not found. will apply default value.");
        var model = PutUp(template);
        model.LocalPosition = row == null ? DefaultOffset : new Vector3(row.OffsetX, row.OffsetY, row.OffsetZ);
        model.LocalScale = new Vector3(row?.Scale ?? 1);
        _parts = model.GetAllBelow<WorldGraphic>(includeInactive: true);
        if (!_parts.Exists(part => part is MeshView))
            EngineLog.Error($"Load 3d character#{picID} mesh renderer not found.");
        else if (Animator == null)
            EngineLog.Error($"Load 3d character#{picID} animator not found.");
        else
            IsLoad = true;
        if (IsLoad && _firstColor is { } color)
            Color = color;
    }

    /// <summary>A model that has no state for its back plays the one for its front.</summary>
    private string OwnName(string name) => name is [var action, 'b', .. var rest] && Animator?.Has(name) == false ? $"{action}f{rest}" : name;

    private void Face(Vector3 point)
    {
        // Height is dropped so that the figure stays upright when the point lies higher or lower.
        var way = (point - Object.Position) with { Y = 0 };
        // A point within about 0.001 of the object's own place, seen from above, gives no
        // direction, so the rotation stays.
        if (way.LengthSquared() > 1e-6f)
            Object.Rotation = Angles.Look(way);
    }

    private IEnumerator Hold(Vector3 point)
    {
        for (var end = Clock.Time + CameraTurnTime; Clock.Time <= end;)
        {
            // Facing at the end of the frame overrides what turned the object during it. The time
            // is checked before the wait, so the last correction can fall just after the end.
            yield return Wait.EndOfFrame;
            Face(point);
        }
    }
}
