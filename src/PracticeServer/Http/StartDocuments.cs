using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.FileProviders;
using Norv.Utilities;

namespace PracticeServer.Http;

/// <summary>
/// What a client fetches before it connects: the path setting, which names everything else, the game data with its version,
/// and the resource folder.
/// </summary>
public sealed class StartDocuments
{
    public const string PathSetting = "/path_setting.json";

    private const string Settings = "/setting.dat";
    private const string SettingsVersion = "/settingVer.txt";
    private const string Resources = "/res";

    private readonly PracticeServerOptions _options;
    private readonly Lazy<byte[]> _settings;

    /// <summary>A file is served as it is. Tables are read at once, so that whoever changed them hears of a mistake.</summary>
    public StartDocuments(PracticeServerOptions options, IServiceProvider services)
    {
        _options = options;
        if (File.Exists(options.SettingPath))
        {
            _settings = new(File.ReadAllBytes(options.SettingPath));
            return;
        }

        var tables = services.GetRequiredService<GameSettingContext>();
        _settings = new(() =>
        {
            var stream = new MemoryStream();
            tables.SaveToSerializeStream(stream);
            return stream.ToArray();
        });
    }

    public void Map(WebApplication app)
    {
        // Endpoints would compile code for each address, and the first client waits for it.
        app.Use((context, next) => Find(context.Request) is { } document ? document.ExecuteAsync(context) : next(context));
        foreach (var folder in _options.ResourceFolders)
        {
            app.UseStaticFiles(new StaticFileOptions
            {
                RequestPath = Resources,
                FileProvider = new PhysicalFileProvider(Path.GetFullPath(folder)),
                ServeUnknownFileTypes = true,
            });
        }
    }

    private IResult? Find(HttpRequest request) => !HttpMethods.IsGet(request.Method) && !HttpMethods.IsHead(request.Method) ? null
        : request.Path.Value switch
        {
            PathSetting => GetPathSetting(request.Host),
            Settings => Results.Bytes(_settings.Value),
            SettingsVersion => Results.Text(Utility.CalcMD5String(_settings.Value)),
            _ => null,
        };

    /// <summary>The members are named as clients read them.</summary>
    private IResult GetPathSetting(HostString host)
    {
        var address = $"http://{host}";
        var setting = new JsonObject
        {
            ["ServerLinks"] = new JsonArray(new JsonObject { ["HostName"] = "Practice", ["Host"] = host.Host, ["Port"] = host.Port ?? 80 }),
            ["DefaultServerLink"] = 0,
            ["RequireAppVerName"] = _options.RequireAppVerName,
            ["MaintainMessage"] = "",
            ["SettingUrl"] = address + Settings,
            ["AssetBundleUrl"] = address + Resources,
            ["AppUpdateUrl"] = "",
        };
        return Results.Text(setting.ToJsonString(), "application/json");
    }
}
