/*
 * Checks that stored values survive restarts, damaged files, other writers and blocked paths.
 * Preferences is static, so opening the same path again plays the part of a new run, and Dispose
 * closes it after each test. Beside the main file the tests deal with a .good copy, a .damaged
 * file and a .lock that writers take in turn.
 */
using Norv.Utilities;
using Vyr.Engine;

namespace Engine.Tests;

public sealed class PreferencesTests : EngineTest
{
    private readonly TempFolder _folder = new();

    private string FilePath => Path.Combine(_folder.Root, "preferences.json");

    [Fact]
    public void ValuesOutliveTheRunAndDestroyStepsCanStillStoreSome()
    {
        Preferences.Open(FilePath);
        Preferences.Set("Volume", 0.35f);
        Preferences.Set("Mute", 1);
        Preferences.Set("Gone", "x");
        Preferences.Delete("Gone");
        // The probe stores its step at disabled and again at destroyed, so "destroyed" can be read
        // back only if values set in the very last step are still written.
        new SceneObject("Window").Add<Probe>().Then = step => Preferences.Set("Last", step);
        Loop.End();

        Preferences.Open(FilePath);
        Assert.Equal((0.35f, 1, "destroyed"), (Preferences.GetFloat("Volume"), Preferences.GetInt("Mute"), Preferences.GetText("Last")));
        // Keys are case-sensitive, a text that is no number gives the default, and so does a
        // deleted key.
        Assert.Equal((0.5f, 7, "none"), (Preferences.GetFloat("volume", 0.5f), Preferences.GetInt("Last", 7), Preferences.GetText("Gone", "none")));
    }

    [Fact]
    public void ACopyStandsInForADamagedFile()
    {
        // There is no copy yet, so the broken file is set aside as .damaged and the values start
        // empty.
        _folder.Write("preferences.json", "{ \"Volume\": ");
        Preferences.Open(FilePath);
        Assert.False(Preferences.Has("Volume"));
        Assert.True(File.Exists(FilePath + ".damaged"));

        Preferences.Set("GuestId", "ann");
        Assert.True(Preferences.Flush());
        foreach (var damaged in new[] { FilePath, FilePath + ".good" })
        {
            // Losing its end makes the JSON unreadable. The main file is cut first and the copy
            // second, so each has to stand in for the other.
            File.WriteAllBytes(damaged, File.ReadAllBytes(damaged)[..^3]);
            Preferences.Open(FilePath);
            Assert.Equal("ann", Preferences.GetText("GuestId"));
        }
    }

    [Fact]
    public void AWindowChangesOnlyWhatItHasChangedItself()
    {
        Preferences.Open(FilePath);
        Preferences.Set("Volume", 1);
        Preferences.Set("Size", "small");
        Preferences.Set("Gone", "x");
        Preferences.Flush();

        // Another window is writing at this moment.
        var turn = LockFile.Await(FilePath + ".lock")!;
        var other = new Thread(() =>
        {
            Thread.Sleep(200);
            _folder.Write("preferences.json", """{ "Volume": "2", "Size": "small", "Gone": "x", "GuestId": "ann" }""");
            turn.Dispose();
        });
        other.Start();
        Preferences.Delete("Gone");
        Preferences.Set("Size", "large");
        Assert.True(Preferences.Flush());
        other.Join();
        // Flush merges into the file but leaves the values in memory alone; the other window's 2
        // shows up only after Refresh.
        Assert.Equal(1, Preferences.GetInt("Volume"));
        Preferences.Refresh();
        Assert.Equal(2, Preferences.GetInt("Volume"));
        foreach (var file in new[] { FilePath, FilePath + ".good" })
        {
            Preferences.Open(file);
            // Volume and GuestId come from the other window, Size and the missing Gone from this
            // one, and the copy must agree with the main file.
            Assert.Equal((2, "large", "ann", false), (Preferences.GetInt("Volume"), Preferences.GetText("Size"), Preferences.GetText("GuestId"), Preferences.Has("Gone")));
        }
    }

    [Fact]
    public void AFileThatSomebodyKeepsToHimselfForAMomentIsNotDamaged()
    {
        _folder.Write("preferences.json", """{ "GuestId": "ann" }""");
        // Holds the preferences file itself, not its .lock, so Open meets a file it can't read for
        // about 200 ms.
        var scanner = LockFile.Await(FilePath)!;
        var end = new Thread(() =>
        {
            Thread.Sleep(200);
            scanner.Dispose();
        });
        end.Start();
        Preferences.Open(FilePath);
        end.Join();
        Assert.Equal("ann", Preferences.GetText("GuestId"));
    }

    [Fact]
    public void TellsWhetherTheValuesAreSafe()
    {
        Preferences.Open(FilePath);
        // A folder in the file's place makes writing fail. The value must stay pending, so that
        // the second Flush can store it once the folder is gone.
        Directory.CreateDirectory(FilePath);
        Preferences.Set("GuestId", "ann");
        Assert.False(Preferences.Flush());
        Directory.Delete(FilePath);
        Assert.True(Preferences.Flush());
        Errors.RemoveAll(error => error.Contains("can't be written"));
    }

    [Fact]
    public void ALockThatCanNotBeOpenedKeepsNobodyFromSaving()
    {
        // A folder can't be opened as a lock file, yet saving must go on without the lock.
        Directory.CreateDirectory(FilePath + ".lock");
        Preferences.Open(FilePath);
        Preferences.Set("GuestId", "ann");
        Assert.True(Preferences.Flush());
    }

    public override void Dispose()
    {
        // Closing comes before the folder is removed, so that nothing is left to be written into
        // it.
        Preferences.Close();
        _folder.Dispose();
        base.Dispose();
    }
}
