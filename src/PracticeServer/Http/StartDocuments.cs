using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.FileProviders;
using Norv.Utilities;

namespace PracticeServer.Http;

/// <summary>
/// What a client fetches before it connects: the path setting, which names everything else, the game data with its version,
/// and the resource folder.
/// </summary>
public sealed class StartDocuments(PracticeServerOptions options, GameSettingContext settings)
{
    public const string PathSetting = "/path_setting.json";

    private const string Settings = "/setting.dat";
    private const string SettingsVersion = "/settingVer.txt";
    private const string Resources = "/res";

    private static readonly JsonSerializerOptions NamesAsTheyAre = new();

    private readonly Lazy<byte[]> _settings = new(() =>
    {
        var stream = new MemoryStream();
        settings.SaveToSerializeStream(stream);
        return stream.ToArray();
    });

    public void Map(WebApplication app)
    {
        Map(app, PathSetting, request => GetPathSetting(request.Host));
        Map(app, Settings, _ => Results.Bytes(_settings.Value));
        Map(app, SettingsVersion, _ => Results.Text(Utility.CalcMD5String(_settings.Value)));
        foreach (var folder in options.ResourceFolders)
        {
            app.UseStaticFiles(new StaticFileOptions
            {
                RequestPath = Resources,
                FileProvider = new PhysicalFileProvider(Path.GetFullPath(folder)),
                ServeUnknownFileTypes = true,
            });
        }
    }

    private static void Map(WebApplication app, string path, Func<HttpRequest, IResult> answer) =>
        app.MapMethods(path, [HttpMethods.Get, HttpMethods.Head], answer);

    /// <summary>The members are named as clients read them.</summary>
    private IResult GetPathSetting(HostString host)
    {
        var address = $"http://{host}";
        return Results.Json(new
        {
            ServerLinks = new[] { new { HostName = "Practice", host.Host, Port = host.Port ?? 80 } },
            DefaultServerLink = 0,
            options.RequireAppVerName,
            MaintainMessage = "",
            SettingUrl = address + Settings,
            AssetBundleUrl = address + Resources,
            AppUpdateUrl = "",
        }, NamesAsTheyAre);
    }
}
