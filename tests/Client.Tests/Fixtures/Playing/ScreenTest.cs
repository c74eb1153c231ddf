using System.Xml.Linq;
using Engine.Tests;
using GameCore;
using GameCore.Tests.Sample;
using Norv.Loggers;
using Norv.Services;
using Vyr.Engine;
using Vyr.Runtime;

namespace Client.Tests;

/// <summary>The game on its packed content. A test fails for a missing asset or text, and for any error in the log.</summary>
public abstract class ScreenTest : EngineTest
{
    /// <summary>Rows that are left empty on purpose, to switch something off. The game data do not keep them.</summary>
    private static readonly uint[] BlankTexts = [.. XDocument.Load(Path.Combine(SampleData.Tables, "string.xml")).Descendants("string")
        .Where(row => (string?)row.Attribute("text") == "").Select(row => (uint)row.Attribute("id")!)];

    private readonly TempFolder _home = new();
    private readonly string _shipped = AppFolders.Shipped;

    protected ScreenTest()
    {
        PackedContent.Resources.Open();
        AppFolders.Shipped = PackedContent.Folder;
        AppFolders.Data = Path.Combine(Home, "Vyr");
        BundleCache.Folder = Path.Combine(AppFolders.Cache, "Bundles");
        Asset.Missed += Complain;
        StringSettingDictionaryEx.Missed += MissText;
        EngineLog.Written += MissBundle;
        GData.Instance = new GData();
        Services.BeforeSceneLoad();
        Routine.StartFree(Player.SkipTalks());
    }

    protected static GameSettingContext Settings => Get<GameSettingContext>();

    /// <summary>What the system calls the folder of the programs' data; empty at first.</summary>
    protected string Home => _home.Root;

    protected static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();

    /// <summary>Takes back the complaints that a test has provoked, by a part of their words.</summary>
    protected void Forgive(params string[] words) => Errors.RemoveAll(error => words.Any(error.Contains));

    public override void Dispose()
    {
        AwaitLoads();
        Loop.End();
        Asset.Missed -= Complain;
        StringSettingDictionaryEx.Missed -= MissText;
        EngineLog.Written -= MissBundle;
        GData.Instance.DisposeGlobalService();
        Preferences.Close();
        PackedContent.Resources.Close();
        Asset.LoadsAtOnce = false;
        AppFolders.Shipped = _shipped;
        Release();
        _home.Dispose();
        base.Dispose();
    }

    /// <summary>Ends what the test has started beside the game, once the game is gone.</summary>
    protected virtual void Release() => ForgiveEarlierLines();

    /// <summary>Until a test has a connection, a broken one is that of the test before, whose thread was late.</summary>
    private protected void ForgiveEarlierLines() => Forgive("HandleSocketError");

    private void MissText(uint id)
    {
        if (!BlankTexts.Contains(id))
            Complain($"There is no text {id}.");
    }

    private void MissBundle(LogLevel level, string text)
    {
        if (level == LogLevel.Warning && text.Contains("bundle", StringComparison.OrdinalIgnoreCase))
            Complain(text);
    }

    private void Complain(string text)
    {
        lock (Errors)
        {
            if (!Errors.Contains(text))
                Errors.Add(text);
        }
    }
}
