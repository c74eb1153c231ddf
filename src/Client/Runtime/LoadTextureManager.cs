using System.Collections;
using System.Numerics;
using Assets.GameStartLoadSpace;
using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>
/// Shows pictures that change from week to week, such as banners. They lie on the server as plain files and are fetched
/// when a window first shows them.
/// </summary>
public sealed class LoadTextureManager : GameComponent
{
    public const string DRAW_CARD_PATH = "DrawCard/";
    public const string BANNER_WND_PATH = "Banner/";
    public const string TUTORIAL_WND_PATH = "Tutorial/";
    public const string ACTIVITY_AD_WND_PATH = "ActivityAd/";

    /// <summary>Holds those above.</summary>
    public const string Folder = "Texture/";

    private readonly Dictionary<string, Sprite> Pics = [];
    private readonly Dictionary<string, Routine> Downloads = [];

    /// <summary>The same pictures as tables name them, to be shown again and again without putting a name together.</summary>
    private readonly Dictionary<(string Folder, string? File), Sprite> Named = [];

    /// <summary>What images wait for. One that is asked to show something else meanwhile must not fall back.</summary>
    private readonly Dictionary<Image, string> Wanted = [];

    /// <summary>Shows a picture that a server's table names. The image is hidden until it is there.</summary>
    /// <param name="file">A plain file name, since it comes from outside; none leaves the image hidden.</param>
    public void SetImage(Image image, string folder, string? file, Action? onEnd = null)
    {
        Wanted.Remove(image);
        if (Named.TryGetValue((folder, file), out var picture))
        {
            image.Object.Active = true;
            Show(image, picture, onEnd);
        }
        else
        {
            ShowLater(image, folder, file, onEnd);
        }
    }

    private void ShowLater(Image image, string folder, string? file, Action? onEnd)
    {
        image.Object.Active = false;
        if (string.IsNullOrWhiteSpace(file))
            return;
        if (file.AsSpan().IndexOfAny('/', '\\') >= 0)
        {
            EngineLog.Warning($"'{file}' can't be the name of a picture.");
            return;
        }

        SetImage(image, folder + file, () =>
        {
            Named[(folder, file)] = image.Sprite!;
            image.Object.Active = true;
            onEnd?.Invoke();
        });
    }

    /// <summary>Shows the picture in its own size, now or when it has arrived. Without a picture nothing happens.</summary>
    /// <param name="name">Its folder and name, such as "Banner/spring.png".</param>
    public void SetImage(Image image, string name, Action? onEnd = null)
    {
        Wanted.Remove(image);
        if (Pics.TryGetValue(name, out var picture))
            Show(image, picture, onEnd);
        else if (AssetPath.TryNormalize(name, out _))
            StartRoutine(LoadAndShow(image, name, onEnd));
        else
            EngineLog.Warning($"'{name}' can't be the name of a picture.");
    }

    private static void Show(Image image, Sprite picture, Action? onEnd)
    {
        image.Sprite = picture;
        image.SetNativeSize();
        onEnd?.Invoke();
    }

    private IEnumerator LoadAndShow(Image image, string name, Action? onEnd)
    {
        Wanted[image] = name;
        // Who asks while it is on its way waits for the same.
        if (!Downloads.TryGetValue(name, out var download))
            Downloads.Add(name, download = StartRoutine(Download(name)));
        yield return download;
        Downloads.Remove(name);
        if (Wanted.GetValueOrDefault(image) != name)
            yield break;
        Wanted.Remove(image);
        if (image.Alive() && Pics.TryGetValue(name, out var picture))
            Show(image, picture, onEnd);
    }

    private IEnumerator Download(string name)
    {
        var option = Service<ServerOption>();
        if (option.AssetLoaderSource == Net.AssetSource.AssetDatabase)
        {
            var load = Asset.LoadAsync<Sprite>(Folder + name);
            yield return load;
            if (load.Result != null)
                Pics[name] = load.Result;
            yield break;
        }

        var address = $"{option.AssetBundleUrl}/{Folder}{string.Join('/', name.Split('/').Select(Uri.EscapeDataString))}";
        using var request = WebRequest.Get(GameSettingLoadExtend.Fresh(address), option.AssetBundleDownloadTimeout);
        yield return request;
        if (request.Error == null && request.Picture is { } picture)
            Pics[name] = new Sprite(name, picture, new Rect(0, 0, picture.Width, picture.Height)) { Pivot = Vector2.Zero };
        else
            EngineLog.Warning($"URL = {address}, Load Fail, Error = {request.Error ?? "This is no picture."}");
    }
}
