using System.Collections;
using System.Numerics;
using Assets.Modules.Dialog;
using Vyr.Engine;

namespace Vyr.Story;

/// <summary>
/// Lets the image behind a talk cover the screen, whatever its shape. Pans and shakes go beyond the picture's edges, so mirror
/// images of it lie all around.
/// </summary>
public sealed class TalkBackdrop : Component
{
    public const string Folder = "TalkBackground/";

    private static readonly Vector2 PictureSize = new(1280, 720);

    private readonly List<(Image Image, Vector2 Side)> _mirrors = [];
    private Image _picture = null!;

    /// <summary>The old picture stays until the new one is there: the scene behind must not flash through.</summary>
    public IEnumerator Show(BackgroundSetTypeType type, string picture)
    {
        if (type is BackgroundSetTypeType.AllBlack or BackgroundSetTypeType.AllWhite)
        {
            (_picture.Box.Size, _picture.Color) = (PictureSize, type == BackgroundSetTypeType.AllBlack ? Color.Black : Color.White);
            _picture.Show(Sprite.Plain);
        }
        else if (type == BackgroundSetTypeType.None && !string.IsNullOrEmpty(picture))
        {
            var load = Asset.LoadAsync<Sprite>(Folder + picture);
            yield return load;
            _picture.Color = Color.White;
            _picture.Show(load.Result, isResized: true);
        }

        OnUpdate();
    }

    protected override void OnCreated()
    {
        _picture = Object.GetOrAdd<Image>();
        foreach (var side in Enumerable.Range(0, 9).Select(i => new Vector2(i % 3 - 1, i / 3 - 1)).Where(side => side != Vector2.Zero))
        {
            var mirror = new SceneObject("Mirror", Object).Add<Image>();
            (mirror.IsPointerTarget, mirror.Object.LocalScale) = (false, new Vector3(side.X == 0 ? 1 : -1, side.Y == 0 ? 1 : -1, 1));
            _mirrors.Add((mirror, side));
        }
    }

    protected override void OnUpdate()
    {
        var cover = Math.Max(Screen.Size.X / PictureSize.X, Screen.Size.Y / PictureSize.Y);
        Object.LocalScale = new Vector3(cover, cover, 1);
        var size = _picture.Box.Size;
        foreach (var (mirror, side) in _mirrors)
        {
            (mirror.Sprite, mirror.Color, mirror.Box.Size) = (_picture.Sprite, _picture.Color, size);
            // They overlap a little, or a seam would show.
            mirror.Box.AnchoredPosition = side * (size - Vector2.One * 2);
        }
    }
}
