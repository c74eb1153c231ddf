/*
 * Checks ContentPacker, which turns a content folder into bundles, a manifest and plain files for
 * servers. The constructor writes a small set of content to _content, Pack packs it into _target,
 * and Read and Load open the results again. Many tests pack several times and compare the returned
 * count, since that tells which changes the packer noticed. Expected complaints are collected in
 * Errors and cleared by the test that caused them.
 */
using System.Numerics;
using Norv.Loggers;
using Vyr.Engine;
using Vyr.Packer;

namespace Engine.Tests;

public sealed class PackingTests : EngineTest
{
    /// <summary>
    /// A bundle is named after its folder in lower case with dashes for slashes, at most two levels
    /// below Bundles: Bundles/GUI/Mail/Small/Sign.txt lies in assets-bundles-gui-mail.
    /// </summary>
    private const string Icons = "assets-bundles-gui_common-icons", Mail = "assets-bundles-gui-mail", Scenes = "assets-bundles-scene";

    private readonly TempFolder _content = new();
    private readonly TempFolder _target = new();

    public PackingTests()
    {
        // The files need each other in a chain: the scene Title shows MailWnd, and MailWnd shows
        // Coin. The tests of the manifest and of the packed folder rely on it.
        _content.WriteSquare("Bundles/GUI_Common/Icons/Coin.svg", "#FF0000", 8, """data-border="1 2 3 4" data-pivot="0 1" """);
        _content.Write("Bundles/GUI/Mail/MailWnd.xml", """<view><image sprite="GUI_Common/Icons/Coin"/></view>""");
        _content.Write("Bundles/GUI/Mail/Small/Sign.txt", "Hello");
        _content.Write("Bundles/Scene/Title.xml", """<scene><view cell="GUI/Mail/MailWnd"/></scene>""");
        _content.Write("Bundles/Sound/Click.score", "track bell\nc5");
        _content.Write("Resources/Word/Agreement.txt", "Yes");
    }

    [Fact]
    public void PacksOnlyWhatChangedAndAlwaysTheSameBytes()
    {
        // The five are icons, mail, scene, sound and resources; the manifest doesn't count.
        Assert.Equal(5, Pack());
        Assert.Equal(0, Pack());
        _content.Write("Bundles/GUI/Mail/Small/Sign.txt", "Hello again");
        // Only the mail bundle is packed again, not the scene that needs it.
        Assert.Equal(1, Pack());
        Directory.Delete(Path.Combine(_content.Root, "Bundles/Sound"), recursive: true);
        // A deleted folder packs nothing, but its bundle must go from the target, as the last line
        // of the test checks.
        Assert.Equal(0, Pack());

        using var other = new TempFolder();
        ContentPacker.Pack(_content.Root, other.Root, "linux");
        var files = Directory.GetFiles(other.Root, "*", SearchOption.AllDirectories).Where(file => !file.EndsWith(".json")).ToArray();
        // False sorts before true and OrderBy is stable, so "linux" comes first and the rest stay
        // in ordinal order, where capitals precede small letters and '-' precedes '_'.
        Assert.Equal(["linux", "Agreement.txt", Mail, Icons, Scenes, "resources"], files.Select(Path.GetFileName).Order(StringComparer.Ordinal).OrderBy(name => name != "linux"));
        // Compares a folder packed in one go with one packed in several steps: the way there must
        // not show in the bytes.
        Assert.All(files, file => Assert.Equal(File.ReadAllBytes(file), File.ReadAllBytes(file.Replace(other.Root, _target.Root))));
        Assert.False(File.Exists(Path.Combine(_target.Root, "linux/assets-bundles-sound")));
    }

    [Fact]
    public void MistakesAreNamedUntilTheyAreMended()
    {
        _content.Write("Bundles/GUI_Common/Icons/Broken.svg", "<svg");
        Pack();
        // A bundle with a mistake doesn't count as done, so it is tried and its mistake named
        // again although no file has changed.
        Assert.Equal(1, Pack());
        Assert.Equal(2, Errors.Count(error => error.Contains("Broken.svg")));
        Errors.Clear();
        _content.WriteSquare("Bundles/GUI_Common/Icons/Broken.svg", "#00FF00");
        Assert.Equal(1, Pack());
        Assert.Equal(0, Pack());
    }

    [Fact]
    public void AllWrongRowsOfAllSeriesAreNamedAtOnce()
    {
        foreach (var kind in (string[])["Heroes", "Monsters"])
        {
            // With two dollar signs only {{kind}} is filled in here; {id} and {hat} reach the
            // packer as they stand and are filled from the rows.
            _content.Write($"Drawings/{kind}/all.series.xml", $$"""
                <series>
                  <rows name="all"><row id="1" hat="cap"/><row id="2" hat="hood"/></rows>
                  <drawing path="Bundles/{{kind}}/{id}" each="all" part="{hat}" size="8 8" view="0 0 8 8"/>
                </series>
                """);
        }

        string[] expected = ["Heroes/all.series.xml, line 2, row 1", "Heroes/all.series.xml, line 2, row 2", "Monsters/all.series.xml, line 2, row 1", "Monsters/all.series.xml, line 2, row 2"];
        // Keeps what stands before the first colon and drops "Drawings/". Neither cap nor hood
        // exists as a part, so two rows in two series make four mistakes.
        Assert.Equal(expected, ContentPacker.FindMistakes(_content.Root).Select(mistake => mistake.Split(':')[0]["Drawings/".Length..]));
    }

    [Fact]
    public void ABrokenPartIsNamedOnceAndWithoutTheRowsThatNeedIt()
    {
        _content.Write("Drawings/Hats/all.series.xml", """
            <series>
              <rows name="all"><row id="1"/><row id="2"/></rows>
              <drawing path="Bundles/Hats/{id}" each="all" part="hat" size="8 8" view="0 0 8 8"/>
              <text path="Bundles/Hats/{id}.txt" each="all" from="note.part"/>
            </series>
            """);
        _content.Write("Drawings/Hats/hats.parts.svg", "<svg>\n<g id=\"hat\">\n</svg>");
        _content.Write("Drawings/Hats/note.part", "Hats\n<include from=\"brim.part\"/>");

        var mistakes = ContentPacker.FindMistakes(_content.Root);

        // Two rows need each broken file, yet each file is named once, at the line where it
        // breaks.
        Assert.Equal(2, mistakes.Length);
        Assert.StartsWith("Drawings/Hats/hats.parts.svg, line 3: The 'g' start tag", mistakes[0]);
        Assert.Equal("Drawings/Hats/note.part, line 2: there is no brim.part.", mistakes[1]);
    }

    [Fact]
    public void ALayoutThatIsNoXmlIsNamedUntilItIsMended()
    {
        _content.Write("Bundles/Skill/1/1.xml", "<timeline>\n  <track/>\n");
        Pack();
        Pack();
        Assert.Equal(2, Errors.Count(error => error.StartsWith("Bundles/Skill/1/1.xml, line 3: ")));
        Errors.Clear();
    }

    [Fact]
    public void WhatIsSavedWhilePackingIsPackedNextTime()
    {
        _content.Write("Bundles/Word/Hint.txt", "Soon");
        // Its complaint comes when all files have been read.
        _content.Write("Bundles/Scene/Part.xml", "<view/>");
        // The handler runs inside Pack, when the complaint about Part.xml is logged, and so
        // changes Hint.txt after it was read.
        EngineLog.Written += SaveMeanwhile;
        Pack();
        EngineLog.Written -= SaveMeanwhile;
        Assert.Single(Errors);
        Errors.Clear();
        // Had the packer noted the state of Hint.txt at the end of the packing, "Later" would pass
        // for packed and this would be 0.
        Assert.Equal(1, Pack());
        Assert.Equal("Later", ((TextAsset)Load(Read("assets-bundles-word"), "Word/Hint", typeof(TextAsset))!).Text);

        void SaveMeanwhile(LogLevel level, string text) => _content.Write("Bundles/Word/Hint.txt", "Later");
    }

    [Fact]
    public void ASecondPackerWaitsForTheFirst()
    {
        // Its complaint comes in the middle of the packing.
        _content.Write("Bundles/Scene/Part.xml", "<view/>");
        using var isWaiting = new ManualResetEvent(false);
        using var isDone = new ManualResetEvent(false);
        // Not awaited: the tests behind it would go on in another thread, where nothing can be drawn.
        Thread? second = null;
        EngineLog.Written += PackAgain;
        Pack();
        // The second packer can go on only after the first has ended. It must be finished before
        // the handler is removed and the two events are disposed.
        second!.Join();
        EngineLog.Written -= PackAgain;
        Errors.Clear();

        void PackAgain(LogLevel level, string text)
        {
            // The handler hears both packers. The notice comes from the second one when it has to
            // wait; the first complaint comes from the first one and starts the second.
            if (level == LogLevel.Notice)
                isWaiting.Set();
            else if (second == null)
            {
                second = new Thread(() =>
                {
                    Pack();
                    isDone.Set();
                });
                second.Start();
                // Holds the first packer in the middle of its work until the second waits or is
                // done. Index 1 is isWaiting; 0 would mean that the second had packed alongside
                // the first.
                Assert.Equal(1, WaitHandle.WaitAny([isDone, isWaiting]));
            }
        }
    }

    [Fact]
    public void WhatAnInterruptedPackingHasWrittenIsPackedAgain()
    {
        Pack();
        // Keeps the packed bytes and the file's time so that the first state can be restored
        // exactly later on.
        var (sign, packed) = (Path.Combine(_content.Root, "Bundles/GUI/Mail/Small/Sign.txt"), File.ReadAllBytes(PathOf(Mail)));
        var saved = File.GetLastWriteTimeUtc(sign);
        File.WriteAllText(sign, "Howdy");
        _content.Write("Resources/Word/Terms.txt", "No");
        // The manifest is the last to be written.
        File.Delete(PathOf("linux"));
        // A folder in the place of the manifest makes its writing fail after the bundles have been
        // written, like an interruption at the last moment.
        Directory.CreateDirectory(PathOf("linux"));
        Assert.ThrowsAny<Exception>(() => Pack());
        Assert.NotEqual(packed, File.ReadAllBytes(PathOf(Mail)));
        // Stands for a half-written file, which the next packing has to clear away.
        File.WriteAllText(PathOf(Icons + ".1.draft"), "");

        Directory.Delete(PathOf("linux"));
        File.WriteAllText(sign, "Hello");
        // With its old text and old time, Sign.txt looks as it did at the first packing, though
        // the mail bundle now holds "Howdy". The packer must therefore know that the bundle itself
        // is out of date.
        File.SetLastWriteTimeUtc(sign, saved);
        File.Delete(Path.Combine(_content.Root, "Resources/Word/Terms.txt"));
        // The two are mail and resources, both written by the interrupted packing.
        Assert.Equal(2, Pack());
        Assert.False(File.Exists(Path.Combine(_target.Root, "Word/Terms.txt")));
        Assert.Equal(packed, File.ReadAllBytes(PathOf(Mail)));
        Assert.Empty(Directory.GetFiles(_target.Root, "*.draft", SearchOption.AllDirectories));
    }

    [Fact]
    public void WhatServersReadIsPlainFilesWhichGoWithThoseOfTheContent()
    {
        _content.WriteSquare("Texture/Banner/Spring.svg", "#00FF00", 8);
        _content.Write("Bundles/StageInfoVyr/1001.txt", "1");
        // The packer may remove only files it wrote itself, so this one has to survive.
        _target.Write("Word/Notes.txt", "Not the packer's");
        Pack();
        // A PNG file starts with one other byte before these three letters, hence the offset of 1.
        Assert.Equal("PNG"u8, File.ReadAllBytes(Path.Combine(_target.Root, "Texture/Banner/Spring.png")).AsSpan(1, 3));

        File.Move(Path.Combine(_content.Root, "Resources/Word/Agreement.txt"), Path.Combine(_content.Root, "Resources/Word/Terms.txt"));
        Directory.Delete(Path.Combine(_content.Root, "Texture"), recursive: true);
        // The copy is already gone when the packer wants to remove it, which must not make it
        // fail.
        Directory.Delete(Path.Combine(_target.Root, "Texture"), recursive: true);
        Pack();
        Assert.Equal(["StageInfoVyr/1001.txt", "Word/Notes.txt", "Word/Terms.txt"], ((string[])["StageInfoVyr", "Word"])
            .SelectMany(folder => Directory.GetFiles(Path.Combine(_target.Root, folder), "*", SearchOption.AllDirectories))
            .Select(file => Path.GetRelativePath(_target.Root, file).Replace('\\', '/')).Order(StringComparer.Ordinal));

        // A missing copy is written again even though its content hasn't changed.
        File.Delete(Path.Combine(_target.Root, "Word/Terms.txt"));
        Pack();
        Assert.Equal("Yes", File.ReadAllText(Path.Combine(_target.Root, "Word/Terms.txt")));
    }

    [Fact]
    public void TheManifestNamesHashesAndNeeds()
    {
        Pack();
        var manifest = (BundleManifest)Load(Read("linux"), "AssetBundleManifest", typeof(BundleManifest))!;
        // Sorting by whether the name ends in "sound" only moves that bundle to the end; the
        // others keep the manifest's order.
        Assert.Equal([Mail, Icons, Scenes, "assets-bundles-sound"], manifest.Names.OrderBy(name => name.EndsWith("sound")));
        Assert.Equal([Icons], manifest.DependenciesOf(Mail));
        // The list holds indirect needs too: Title names only MailWnd, but MailWnd needs the
        // icons.
        Assert.Equal([Mail, Icons], manifest.DependenciesOf(Scenes));
        Assert.Equal(BundleHash.Of(File.ReadAllBytes(PathOf(Icons))), manifest.HashOf(Icons));
        Assert.False(manifest.HashOf("other").IsValid);
        Assert.Equal((true, false), (Read(Scenes).HoldsScenes, Read(Mail).HoldsScenes));
    }

    [Fact]
    public void AssetsComeOutAsTheyWentIn()
    {
        Pack();
        // The drawing was written as .svg and is found as .png, just as Click.score is found as
        // .mp3 below.
        var sprite = (Sprite)Load(Read(Icons), "Assets/Bundles/GUI_Common/Icons/Coin.png", typeof(Sprite))!;
        Assert.Equal((new Vector2(8), new Vector4(1, 2, 3, 4), new Vector2(0, 1)), (sprite.Size, sprite.Border, sprite.Pivot));
        Assert.Equal([255, 0, 0, 255], sprite.Picture.Pixels[..4]);
        Assert.Equal("Hello", ((TextAsset)Load(Read(Mail), "GUI/Mail/Small/Sign", typeof(TextAsset))!).Text);
        Assert.Null(Load(Read(Mail), "GUI/Mail/Nothing", typeof(TextAsset)));
        Assert.NotNull(Load(Read("assets-bundles-sound"), "Sound/Click.mp3", typeof(SoundClip)));

        // Open lets Asset find what the bundle holds, and Close ends that, so Coin no longer
        // exists afterwards.
        var icons = Read(Icons).Open();
        Assert.Equal("Coin", Asset.Load<Atlas>("GUI_Common/Icons/Icons")?["coin"]?.Name);
        icons.Close();
        Assert.False(Asset.Exists<Sprite>("GUI_Common/Icons/Coin"));
    }

    [Fact]
    public void AllThatWasPackedCanBeUsedAsItLies()
    {
        ContentPacker.Pack(_content.Root, _target.Root, AppInfo.Platform);
        Assert.True(PackedFolder.IsPacked(_target.Root));
        var folder = new PackedFolder(_target.Root);
        Asset.AddSource(folder);
        Assert.Equal("Yes", Asset.Load<TextAsset>("Word/Agreement")?.Text);
        // The layout lies in the mail bundle and its sprite in the icons bundle, so this also
        // shows that needs are met across bundles.
        Assert.NotNull(Layouts.Open("GUI/Mail/MailWnd").Children[0].Get<Image>()!.Sprite);
        Asset.RemoveSource(folder);
    }

    [Fact]
    public void WhatIsPackedAnewWhileItIsInUseIsFoundInItsNewPlace()
    {
        _content.Write("Bundles/GUI/Mail/Last.txt", "Yours");
        Pack();
        // Opened by its path before the second packing, unlike Read, which takes all bytes into
        // memory and would go on seeing the old content.
        var mail = Bundle.ReadFile(PathOf(Mail));
        // The longer layout and the removed Sign.txt change the sizes in the bundle, so Last.txt
        // can end up in another place.
        _content.Write("Bundles/GUI/Mail/MailWnd.xml", """<view><image sprite="GUI_Common/Icons/Coin"/><text name="New"/></view>""");
        _content.Write("Bundles/GUI/Mail/Last.txt", "Yours, truly");
        File.Delete(Path.Combine(_content.Root, "Bundles/GUI/Mail/Small/Sign.txt"));
        Pack();
        Assert.Equal("Yours, truly", ((TextAsset)Load(mail, "GUI/Mail/Last", typeof(TextAsset))!).Text);
        Assert.Null(Load(mail, "GUI/Mail/Small/Sign", typeof(TextAsset)));
        Assert.Contains("Bundles/GUI/Mail/Small/Sign.txt", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void MusicKeepsItsExactLength()
    {
        // i / 2 is a whole-number division, so both channels of a frame get the same value. The
        // uneven 50001 frames would reveal any rounding to whole blocks.
        var wave = new SoundWave(44100, 2, [.. Enumerable.Range(0, 2 * 50001).Select(i => (short)(8000 * MathF.Sin(i / 2 * 0.05f)))]);
        // Only creates the folder and an empty file, which the next line overwrites with the
        // sound.
        _content.Write("Bundles/BGM/a.ogg", "");
        File.WriteAllBytes(Path.Combine(_content.Root, "Bundles/BGM/a.ogg"), OggWriter.Write(wave));
        Pack();
        var clip = (SoundClip)Load(Read("assets-bundles-bgm"), "BGM/a.mp3", typeof(SoundClip))!;
        Assert.Equal(wave.Samples.Length, clip.Wave.Samples.Length);
        // Ogg loses detail, so samples may differ, but not by much. The wave changes by up to 400
        // per frame, so a shift of four frames would already give about 1600 and fail.
        var worst = Enumerable.Range(0, 50001).Max(i => Math.Abs(clip.Wave.Samples[i * 2] - wave.Samples[i * 2]));
        Assert.InRange(worst, 0, 1500);
    }

    [Fact]
    public void DamagedBundlesAreRefused()
    {
        Pack();
        var bytes = File.ReadAllBytes(PathOf(Mail));
        // A fixed seed gives the same damage at every run, so a failure can be repeated.
        var random = new Random(1);
        for (var i = 0; i < 500; i++)
        {
            // Next excludes its upper bound, so at least one byte is cut off, and sometimes
            // nothing is left. Up to two of the remaining bytes are then overwritten.
            var damaged = bytes[..random.Next(bytes.Length)];
            for (var hit = random.Next(3); hit > 0 && damaged.Length > 0; hit--)
                damaged[random.Next(damaged.Length)] = (byte)random.Next(256);
            Assert.Throws<InvalidDataException>(() => Bundle.Read(damaged));
        }
    }

    public override void Dispose()
    {
        _content.Dispose();
        _target.Dispose();
        base.Dispose();
    }

    private static object? Load(Bundle bundle, string name, Type type)
    {
        // The request finishes only while frames run, hence the stepping before Result is read.
        var request = bundle.LoadAsync(name, type);
        StepUntilDone(request);
        return request.Result;
    }

    /// <summary>
    /// Returns how many bundles were packed. The results lie in "linux", in lower case, which
    /// PathOf relies on.
    /// </summary>
    private int Pack() => ContentPacker.Pack(_content.Root, _target.Root, "Linux");

    private string PathOf(string name) => Path.Combine(_target.Root, "linux", name);

    private Bundle Read(string name) => Bundle.Read(File.ReadAllBytes(PathOf(name)));
}
