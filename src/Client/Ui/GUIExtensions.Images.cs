using System.Collections;
using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Small helpers that windows use everywhere.</summary>
public static partial class GUIExtensions
{
    public static void SetAlpha(this Image image, float value) => image.Color = image.Color.WithAlpha(value);

    /// <summary>
    /// Loads the picture and shows it; without one the image is hidden. To be started as a routine. Where nobody needs to
    /// wait for the picture, <see cref="Image.Load"/> does the same in one call.
    /// </summary>
    /// <param name="callback">Gets the image, the picture that it shows, and whether all went well.</param>
    public static IEnumerator LoadAsync(
        this Image image, string? assetPath, bool isResize, bool activate, Vector3? localPosition = null, Action<Image, Sprite?, bool>? callback = null)
    {
        yield return image.Load(assetPath, isResize, activate);
        if (!image.Alive())
            yield break;
        if (localPosition is { } position && image.Sprite != null)
            image.Object.LocalPosition = position;
        callback?.Invoke(image, image.Sprite, true);
    }

    /// <summary>The same for a picture in the world, which shows nothing meanwhile.</summary>
    public static IEnumerator LoadAsync(this SpriteView view, string assetPath)
    {
        view.Sprite = null;
        var load = Asset.LoadAsync<Sprite>(assetPath);
        yield return load;
        view.Sprite = load.Result;
    }

    /// <summary>Shows a picture that is there, or hides the image if there is none.</summary>
    public static void SetImage(this Image image, Sprite? picture, bool isResize = true, bool activate = true, Vector3? localPosition = null)
    {
        image.Show(picture, isResize, activate);
        if (localPosition is { } position && picture != null)
            image.Object.LocalPosition = position;
    }

    /// <summary>Shows the image at its picture's own size.</summary>
    public static void OpenImage(this Image image)
    {
        image.SetNativeSize();
        image.Object.Active = true;
    }

    /// <summary>Gives the image a width, and the height that its picture then has. A server's pictures come in any resolution.</summary>
    public static void FitWidth(this Image image, float width)
    {
        if (image.Sprite is { Size: { X: > 0 } size })
            image.Box.Size = size * (width / size.X);
    }

    public static void CloseImage(this Image image) => image.Show(null);
}
