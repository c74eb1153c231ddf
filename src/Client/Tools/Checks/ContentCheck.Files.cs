using System.Text.Json;
using System.Xml;
using Assets.GameStartLoadSpace;
using Norv.Loggers;
using Norv.Utilities;
using PracticeServer.Modules.Banners;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.SignIn;

namespace Vyr.Tools;

/// <remarks>How each kind of file is opened.</remarks>
public sealed partial class ContentCheck
{
    private const string Styles = "Resources/GUI/Styles.xml";

    private static readonly JsonSerializerOptions Plain = PlainJson.CreateOptions();

    private static readonly JsonSerializerOptions Strict = PlainJson.MakeStrict(Plain);

    private static readonly Dictionary<string, Func<string, JsonSerializerOptions, object?>> Options = new(StringComparer.OrdinalIgnoreCase)
    {
        [nameof(ServerOption)] = (text, _) => JsonSerializer.Deserialize<ServerOption>(text, Strict),
        [nameof(ShopOption)] = JsonSerializer.Deserialize<ShopOption>,
        [nameof(LoginPlatformOption)] = JsonSerializer.Deserialize<LoginPlatformOption>,
        [nameof(News)] = (text, _) => News.Parse(text, isStrict: true),
    };

    /// <summary>Without them the game can't start, offers no way in, or doesn't get any further.</summary>
    private IEnumerable<string> FindLostFiles() =>
        from path in (string[])
        [
            LocalTexts, Styles, $"Resources/{nameof(ServerOption)}.json", $"Resources/{nameof(LoginPlatformOption)}.json",
            "Scene/VyrTitle.xml", "Bundles/Scenes/VyrMain.xml", "Bundles/Scenes/VyrBattle.xml",
        ]
        where HasFile(Texts) && !HasFile(path)
        select $"{path}: there is no such file, and the game asks for it.";

    private bool HasFile(string path) => FileOf(path) != null;

    private AssetFile? FileOf(string path) => content.Files.FirstOrDefault(file => file.Path.Equals(path, StringComparison.OrdinalIgnoreCase));

    /// <summary>With what the log says of animations and others, which complain only the first time.</summary>
    private static (List<LayoutProblem> Problems, List<string> Broken) ReadLayouts(ContentFolder content)
    {
        List<LayoutProblem> problems = [];
        var broken = Listen(LogLevel.Error, () =>
        {
            AssetCheck.Open(content);
            problems = LayoutCheck.Run(content, path => !Array.Exists(OtherData, path.StartsWith));
        });
        return (problems, broken);
    }

    /// <summary>What the log says on a level while something runs.</summary>
    private static List<string> Listen(LogLevel level, Action read)
    {
        var heard = new List<string>();
        EngineLog.Written += Take;
        read();
        EngineLog.Written -= Take;
        return heard;

        void Take(LogLevel of, string text)
        {
            lock (heard)
            {
                if (of == level)
                    heard.Add(text);
            }
        }
    }

    /// <summary>The looks of all windows.</summary>
    private IEnumerable<string> FindBrokenLooks()
    {
        if (FileOf(Styles) is not { } file)
            return [];
        IReadOnlyList<LayoutProblem> problems;
        try
        {
            problems = StyleSheet.Read(file.Path, file.ReadText()).Problems;
        }
        catch (LayoutException error)
        {
            problems = error.Problems;
        }

        return problems.Select(problem => $"{file.PlaceOf(problem.Line)}: {problem.Text}");
    }

    /// <param name="isOption">
    /// Only the options and texts that the program reads before all others. What they say in vain comes with the rest, unless
    /// it is of the server: without that, nobody can play.
    /// </param>
    private IEnumerable<string> FindBroken(bool isOption)
    {
        foreach (var file in content.Files.Where(file => file.Extension == ".json" || file.Path == LocalTexts)
            .Where(file => !isOption || file.Path == LocalTexts || AssetPath.FolderOf(file.Path) == "Resources"))
        {
            var mistake = "";
            try
            {
                if (file.Extension == ".json")
                    _ = Options.GetValueOrDefault(file.Name, static (text, options) => JsonSerializer.Deserialize<JsonElement>(text, options))(file.ReadText(), isOption ? Plain : Strict);
                else
                    _ = LocalStringSetting.Read(file.ReadBytes());
            }
            catch (JsonException error)
            {
                mistake = $"{file.PlaceOf((int)(error.LineNumber ?? 0) + 1)}: {error.Message}";
            }
            catch (XmlException error)
            {
                mistake = $"{file.PlaceOf(error.LineNumber)}: {error.Message}";
            }
            catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
            {
                mistake = $"{file}: {error.Message}";
            }

            if (mistake != "")
                yield return mistake;
        }
    }

    /// <summary>Of two pictures with one name, the game shows the same one everywhere.</summary>
    private IEnumerable<string> FindDoublePictures() =>
        from same in content.Files.GroupBy(file => file.Path, StringComparer.OrdinalIgnoreCase)
        where same.Skip(1).Any()
        select $"{same.Last().PlaceOf(1)}: there are two {same.Last().Name} in {AssetPath.FolderOf(same.Key)}, and only one of them is shown.";

    /// <summary>Letters of another encoding than the game's, for which players would see a question mark.</summary>
    private IEnumerable<string> FindOddLetters() =>
        from path in Directory.EnumerateFiles(content.Root, "*", SearchOption.AllDirectories)
        where Path.GetExtension(path) is ".xml" or ".part" or ".svg" or ".html" or ".json" or ".txt"
        let text = File.ReadAllText(path)
        let place = text.IndexOf('\uFFFD')
        where place >= 0
        select $"{Path.GetRelativePath(content.Root, path).Replace('\\', '/')}, line {1 + text.AsSpan(0, place).Count('\n')}: a letter can't be read. Save the file as UTF-8.";
}
