/*
 * Gives timeline clips access to the backgrounds by kind and camera, to show, colour, turn and
 * reset them. TakeBackgrounds must run first, since it fills the fields and notes where the
 * backgrounds stood. The setters then switch a background on with its material or picture, and
 * ChangeBackgroundEnd puts back the plain state and switches it off. Lookups go through MeshOf,
 * SpriteOf and ImageOf, which yield null for a background that is absent or destroyed, and callers
 * skip it.
 */
using System.Numerics;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <remarks>The three kinds of background before each of the three cameras; one that the scene lacks is passed over.</remarks>
public sealed partial class TimeLineEditor
{
    private const string WhitePicture = "Assets/Bundles/GUI/Battle/White.png";
    /// <summary>
    /// The size given to a plain white background on reset, so that it reaches far past the view.
    /// </summary>
    private const float Everywhere = 10000;

    public MeshView? MeshBackgroundBattle, MeshBackgroundSpecial, MeshBackgroundCutIn;
    public SpriteView? SpriteBackgroundBattle, SpriteBackgroundSpecial, SpriteBackgroundCutIn;
    public Image? ImageBackgroundBattle, ImageBackgroundSpecial, ImageBackgroundCutIn;

    /// <summary>Where each background stood at <see cref="SetData"/>, by the name of its field.</summary>
    public Dictionary<string, Vector3> BGInitPosition { get; } = [];

    /// <summary>
    /// Local angles, under the same keys as the positions.
    /// </summary>
    public Dictionary<string, Vector3> BGInitRotation { get; } = [];

    /// <summary>
    /// Falls back on the engine's plain sprite if the picture cannot be loaded.
    /// </summary>
    private static Sprite White => Asset.Load<Sprite>(WhitePicture) ?? Sprite.Plain;

    /// <summary>The key of a background in <see cref="BGInitPosition"/> and <see cref="BGInitRotation"/>.</summary>
    public static string BackgroundKey(TargetBackground kind, TargetCamera camera) => $"{kind}{Of(camera, "Battle", "Special", "CutIn")}";

    /// <summary>
    /// All stands for no single background and gives null, which lets loops over the enum's values
    /// pass over it.
    /// </summary>
    public Graphic? GetBackground(TargetBackground kind, TargetCamera camera) => kind switch
    {
        TargetBackground.MeshBackground => MeshOf(camera),
        TargetBackground.SpriteBackground => SpriteOf(camera),
        TargetBackground.ImageBackground => ImageOf(camera),
        _ => null,
    };

    /// <summary>One kind of a camera's backgrounds, or all three.</summary>
    public IEnumerable<(TargetBackground Kind, SceneObject Object)> GetBackgrounds(TargetBackground kinds, TargetCamera camera)
    {
        foreach (var kind in Enum.GetValues<TargetBackground>())
        {
            if ((kinds == kind || kinds == TargetBackground.All) && GetBackground(kind, camera) is { } background)
                yield return (kind, background.Object);
        }
    }

    /// <summary>
    /// Without a material the mesh is still switched on and keeps the one it has; the sprite and
    /// image setters below clear theirs instead.
    /// </summary>
    public void SetMeshMaterial(Material? mat, TargetCamera targetCamera)
    {
        if (MeshOf(targetCamera) is not { } mesh)
            return;
        mesh.Object.Active = true;
        mesh.Material = mat ?? mesh.Material;
    }

    public void SetSpriteBackground(Material? mat, Sprite? sprite, TargetCamera targetCamera)
    {
        if (SpriteOf(targetCamera) is not { } view)
            return;
        view.Object.Active = true;
        // A given picture is drawn at scale 100. Plain white leaves the scale alone, so after
        // ChangeBackgroundEnd it still spans 10000.
        if (sprite != null)
            view.Object.LocalScale = new Vector3(100, 100, 1);
        (view.Sprite, view.Material) = (sprite ?? White, mat);
    }

    public void SetImageBackground(Material? mat, Sprite? sprite, TargetCamera targetCamera)
    {
        if (ImageOf(targetCamera) is not { } image)
            return;
        image.Object.Active = true;
        // ChangeBackgroundEnd switches the parent off as well, so the image would stay unseen if
        // only its own object were woken.
        image.Object.Parent?.Active = true;
        // The size belongs to the parent's box, not to the image; plain white keeps the size that
        // the box has.
        if (sprite != null)
            image.Object.Parent?.Box?.Size = Vector2.One;
        (image.Sprite, image.Material) = (sprite ?? White, mat);
    }

    public void SetChangeBackgroundColor(Color color, TargetCamera targetCamera, TargetBackground targetbackground)
    {
        if (GetBackground(targetbackground, targetCamera) is not { } background)
            return;
        // Sprites and images take the colour even while inactive. A mesh takes it only before the
        // battle camera and only while it is active.
        if (background is not MeshView || (targetCamera == TargetCamera.BattleCamera && background.Object.Active))
            background.Color = color;
    }

    /// <summary>
    /// Resets one kind, or the three together, for the cameras whose flag is set. With true, false,
    /// true the battle and cut-in cameras are reset and the special one is left as it is.
    /// </summary>
    public void ChangeBackgroundEnd(TargetBackground targetbackground, bool BCamera, bool SCamera, bool CCamera)
    {
        foreach (var camera in Enum.GetValues<TargetCamera>().Where(camera => Of(camera, BCamera, SCamera, CCamera)))
        {
            if (targetbackground is TargetBackground.MeshBackground or TargetBackground.All && MeshOf(camera) is { } mesh)
            {
                var battle = BattleBase;
                // The mesh gets its own camera's default material back, or none if there is no
                // battle.
                mesh.Material = Of(camera, battle?.BattleCameraDefaultMaterial, battle?.SpecialCameraDefaultMaterial, battle?.CutInCameraDefaultMaterial);
                (mesh.Color, mesh.Object.Active) = (Color.White, false);
            }

            if (targetbackground is TargetBackground.SpriteBackground or TargetBackground.All && SpriteOf(camera) is { } view)
            {
                // The wide scale is restored along with the white sprite, ready for a later call
                // that brings only a material.
                view.Object.LocalScale = new Vector3(Everywhere, Everywhere, 1);
                (view.Sprite, view.Material, view.Object.Active) = (White, null, false);
            }

            if (targetbackground is TargetBackground.ImageBackground or TargetBackground.All && ImageOf(camera) is { } image)
            {
                image.Object.Parent?.Box?.Size = new Vector2(Everywhere);
                image.Object.Parent?.Active = false;
                (image.Sprite, image.Material, image.Object.Active) = (White, null, false);
            }
        }
    }

    /// <summary>Turns a sprite background; any other object is left alone.</summary>
    public void SetRotation(SceneObject target, Vector3 angle)
    {
        // Compares with the sprite backgrounds of the three cameras, so callers may pass whatever
        // GetBackgrounds yields without checking its kind.
        if (Enum.GetValues<TargetCamera>().Any(camera => SpriteOf(camera)?.Object == target))
            target.LocalAngles = angle;
    }

    /// <summary>
    /// Picks the value that belongs to a camera. The three arguments are evaluated before the
    /// choice, and any value other than the first two cameras counts as the cut-in camera.
    /// </summary>
    private static T Of<T>(TargetCamera camera, T battle, T special, T cutIn) => camera switch
    {
        TargetCamera.BattleCamera => battle,
        TargetCamera.SpecialCamera => special,
        _ => cutIn,
    };

    private MeshView? MeshOf(TargetCamera camera) => Of(camera, MeshBackgroundBattle, MeshBackgroundSpecial, MeshBackgroundCutIn).OrNone();

    private SpriteView? SpriteOf(TargetCamera camera) => Of(camera, SpriteBackgroundBattle, SpriteBackgroundSpecial, SpriteBackgroundCutIn).OrNone();

    private Image? ImageOf(TargetCamera camera) => Of(camera, ImageBackgroundBattle, ImageBackgroundSpecial, ImageBackgroundCutIn).OrNone();

    private void TakeBackgrounds(TimeLineEditorParameter from)
    {
        (MeshBackgroundBattle, MeshBackgroundSpecial, MeshBackgroundCutIn) = (from.MeshBackgroundBattle, from.MeshBackgroundSpecial, from.MeshBackgroundCutIn);
        (SpriteBackgroundBattle, SpriteBackgroundSpecial, SpriteBackgroundCutIn) = (from.SpriteBackgroundBattle, from.SpriteBackgroundSpecial, from.SpriteBackgroundCutIn);
        (ImageBackgroundBattle, ImageBackgroundSpecial, ImageBackgroundCutIn) = (from.ImageBackgroundBattle, from.ImageBackgroundSpecial, from.ImageBackgroundCutIn);
        // Runs after the fields are set, because GetBackground reads them. Backgrounds that are
        // missing get no entry, so readers of the two dictionaries must allow for an absent key.
        foreach (var kind in Enum.GetValues<TargetBackground>())
        {
            foreach (var camera in Enum.GetValues<TargetCamera>())
            {
                if (GetBackground(kind, camera) is not { } background)
                    continue;
                BGInitPosition[BackgroundKey(kind, camera)] = background.Object.LocalPosition;
                BGInitRotation[BackgroundKey(kind, camera)] = background.Object.LocalAngles;
            }
        }
    }
}
