using System.Numerics;
using Norv.Loggers;
using Vyr.Engine;
using Vyr.Packer;

namespace Engine.Tests;

public sealed class PackingTests : EngineTest
{
    private const string Icons = "assets-bundles-gui_common-icons", Mail = "assets-bundles-gui-mail", Scenes = "assets-bundles-scene";

    private readonly TempFolder _content = new();
    private readonly TempFolder _target = new();

    public PackingTests()
    {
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
        Assert.Equal(5, Pack());
        Assert.Equal(0, Pack());
        _content.Write("Bundles/GUI/Mail/Small/Sign.txt", "Hello again");
        Assert.Equal(1, Pack());
        Directory.Delete(Path.Combine(_content.Root, "Bundles/Sound"), recursive: true);
        Assert.Equal(0, Pack());

        using var other = new TempFolder();
        ContentPacker.Pack(_content.Root, other.Root, "linux");
        var files = Directory.GetFiles(other.Root, "*", SearchOption.AllDirectories).Where(file => !file.EndsWith(".json")).ToArray();
        Assert.Equal(["linux", "Agreement.txt", Mail, Icons, Scenes, "resources"], files.Select(Path.GetFileName).Order(StringComparer.Ordinal).OrderBy(name => name != "linux"));
        Assert.All(files, file => Assert.Equal(File.ReadAllBytes(file), File.ReadAllBytes(file.Replace(other.Root, _target.Root))));
        Assert.False(File.Exists(Path.Combine(_target.Root, "linux/assets-bundles-sound")));
    }

    [Fact]
    public void MistakesAreNamedUntilTheyAreMended()
    {
        _content.Write("Bundles/GUI_Common/Icons/Broken.svg", "<svg");
        Pack();
        Assert.Equal(1, Pack());
        Assert.Equal(2, Errors.Count(error => error.Contains("Broken.svg")));
        Errors.Clear();
        _content.WriteSquare("Bundles/GUI_Common/Icons/Broken.svg", "#00FF00");
        Assert.Equal(1, Pack());
        Assert.Equal(0, Pack());
    }

    [Fact]
    public void EmptyPicturesAndOddScoresAreNamedUntilTheyAreMended()
    {
        _content.Write("Drawings/Hats/all.series.xml", """
            <series>
              <rows name="hat" part="hat" x="0" wide="4">
                <row id="1"/>
                <row id="2" x="40"/>
                <row id="3" wide="400"/>
                <row id="4" part="bare"/>
                <row id="5" part="dark"/>
              </rows>
              <drawing path="Bundles/Hats/{id}" each="hat" part="{part}" size="8 8" view="0 0 8 8"/>
            </series>
            """);
        _content.Write("Drawings/Hats/hats.parts.svg", """<svg xmlns="http://www.w3.org/2000/svg"><g id="hat"><circle cx="{x}" r="1" fill="red"/><rect x="{x}" width="{wide}" height="{wide}"/></g><rect id="dark" width="9" height="9"/><g id="bare"/></svg>""");
        _content.Write("Bundles/Sound/Click.score", "volume 065\ntrack bell pan 0.5\nc5:025 .:35 c3:27\nc4:08 x.x. c5:1");
        _content.Write("Bundles/BGM/Tune.score", "loop\npart turn c5:2 e:2\ntrack bell\n($turn)*8\ntrack flute\n($turn)*7\ntrack harp\n.:4 ($turn)*7\ntrack drum\n(x..o)*4");
        using var kept = new TempFolder();
        for (var time = 0; time < 2; time++)
        {
            Assert.Equal(
            [
                "Bundles/BGM/Tune.score, line 5: the track lasts 28 beats, and others 32. Has it lost something? If it only rests at the end, write that: .:4",
                "Bundles/Sound/Click.score, line 1: volume 065 should be from 0 to 2.",
                "Bundles/Sound/Click.score, line 3: c5:025 lasts 25 beats. Is a point missing?",
                "Bundles/Sound/Click.score, line 4: c4:08 begins with 0. Is a point missing?",
                "Drawings/Hats/all.series.xml, line 4, row 2, a picture of Bundles/Hats: nothing is to be seen. What is drawn lies beside it, or is far too large or small.",
                "Drawings/Hats/all.series.xml, line 5, row 3, a picture of Bundles/Hats: nothing but one colour is to be seen. What is drawn lies beside it, or is far too large or small.",
            ], PackAndListen(new PackCache(kept.Root)));
        }
    }

    [Fact]
    public void PicturesThatShowLessThanWasMeantAreNamed()
    {
        _content.WriteSquare("Bundles/Frames/Thin.svg", "#FF0000", 8, "data-border=\"9 0 0 0\"");
        _content.WriteSquare("Bundles/Frames/Flat.svg", "#FF0000", 8, "viewBox=\"0 0 8 80\"");
        _content.WriteSquare("Bundles/Frames/Wide.svg", "#FF0000", 8, "viewBox=\"0 0 16 8\"");
        _content.Write("Bundles/Frames/all.sheet.svg", """
            <svg xmlns="http://www.w3.org/2000/svg"><svg id="Corner" width="32" height="32"><circle r="30"/></svg></svg>
            """);
        _content.Write("Drawings/Beasts/all.series.xml", """
            <series>
              <rows name="beast" aim="20" size="8" view="0 0 40 40" words="Hi">
                <row id="1"/>
                <row id="2" aim="200"/>
                <row id="3" size="24"/>
                <row id="4" view="0 30 40 40"/>
                <row id="5" words="Hello, all of you"/>
              </rows>
              <rows name="pose" x="20"><row pose="waits"/><row pose="falls" x="38"/></rows>
              <drawing path="Bundles/HeroHeadMonster/{id}" each="beast" part="head" size="40" view="0 0 40 40"/>
              <drawing path="Bundles/HeroSD/{id}/{pose}" each="beast pose" part="beast" size="40" view="0 0 40 40"/>
              <drawing path="Bundles/Places/{id}" each="beast" part="place" size="40" view="{view}"/>
              <drawing path="Texture/News/{id}" each="beast" part="news" size="40" view="0 0 40 40"/>
            </series>
            """);
        _content.Write("Drawings/Signs/all.series.xml", """
            <series>
              <rows name="sign"><row sign="tile"/><row sign="band"/><row sign="dot" x="90" size="8"/><row sign="coin" x="44" size="8"/></rows>
              <drawing path="Bundles/Signs/{sign}" each="sign" part="bare" size="40" view="0 0 40 40"/>
              <rows name="plate"><row id="1"/><row id="2"/></rows>
              <drawing path="Bundles/Plates/{id}" each="plate" part="corner" size="40" view="0 0 40 40"/>
            </series>
            """);
        _content.Write("Drawings/Beasts/all.parts.svg", """
            <svg xmlns="http://www.w3.org/2000/svg">
              <g id="head"><rect width="40" height="40" fill="#8080FF"/><rect width="9" height="9"/><circle cx="{aim}" cy="20" r="9"/></g>
              <circle id="beast" cx="{x}" cy="20" r="{size}"/>
              <g id="place"><rect width="40" height="40" fill="green"/><circle cx="20" cy="35" r="3"/></g>
              <g id="news"><rect width="40" height="40" fill="green"/><text x="5" y="20" font-size="10">{words}</text></g>
            </svg>
            """);
        _content.Write("Drawings/Signs/all.parts.svg", """
            <svg xmlns="http://www.w3.org/2000/svg">
              <circle id="corner" r="30"/>
              <g id="bare"><use href="#{sign}"/></g>
              <g id="tile"><rect width="40" height="40"/><circle cx="20" cy="20" r="3" fill="red"/></g>
              <g id="band"><rect y="10" width="40" height="20"/><text x="-5" y="20" fill="red">A sign that is cut</text></g>
              <g id="dot"><circle cx="{x}" r="{size}"/></g>
              <g id="coin"><circle cx="{x}" r="{size}"/></g>
            </svg>
            """);

        Assert.Equal(
        [
            "Bundles/Frames/Flat.svg, line 1: viewBox=\"0 0 8 80\" has other proportions than 8 x 8, so the drawing doesn't fill its picture.",
            "Bundles/Frames/Thin.svg, line 1: data-border=\"9 0 0 0\" has no room in 8 x 8.",
            "Drawings/Beasts/all.series.xml, line 4, row 2, a picture of Bundles/HeroHeadMonster: hardly anything is to be seen in the middle, where the face belongs.",
            "Drawings/Beasts/all.series.xml, line 5, row 3, a picture of Bundles/HeroSD/3: the edge cuts off a part of the figure. It is too large, or too far from the middle.",
            "Drawings/Beasts/all.series.xml, line 6, row 4, a picture of Bundles/Places: a part is empty, since the view reaches beyond the drawing.",
            "Drawings/Beasts/all.series.xml, line 7, row 5, a picture of Texture/News: the words run off the edge.",
            "Drawings/Beasts/all.series.xml, many pictures falls: the edge cuts off a part of the figure. It is too large, or too far from the middle.",
            "Drawings/Signs/all.series.xml, line 2, Bundles/Signs/coin: the edge cuts off much of what is drawn. It is too large, or too far from the middle.",
            "Drawings/Signs/all.series.xml, line 2, Bundles/Signs/dot: nothing is to be seen. What is drawn lies beside it, or is far too large or small.",
        ], PackAndListen().Distinct());
    }

    [Fact]
    public void AllWrongRowsOfAllSeriesAreNamedAtOnce()
    {
        foreach (var kind in (string[])["Heroes", "Monsters"])
        {
            _content.Write($"Drawings/{kind}/all.series.xml", $$"""
                <series>
                  <rows name="all"><row id="1" hat="cap"/><row id="2" hat="hood"/></rows>
                  <drawing path="Bundles/{{kind}}/{id}" each="all" part="{hat}" size="8 8" view="0 0 8 8"/>
                </series>
                """);
        }

        string[] expected = ["Heroes/all.series.xml, line 2, row 1", "Heroes/all.series.xml, line 2, row 2", "Monsters/all.series.xml, line 2, row 1", "Monsters/all.series.xml, line 2, row 2"];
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
        EngineLog.Written += SaveMeanwhile;
        Pack();
        EngineLog.Written -= SaveMeanwhile;
        Assert.Single(Errors);
        Errors.Clear();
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
        second!.Join();
        EngineLog.Written -= PackAgain;
        Errors.Clear();

        void PackAgain(LogLevel level, string text)
        {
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
                Assert.Equal(1, WaitHandle.WaitAny([isDone, isWaiting]));
            }
        }
    }

    [Fact]
    public void WhatAnInterruptedPackingHasWrittenIsPackedAgain()
    {
        Pack();
        var (sign, packed) = (Path.Combine(_content.Root, "Bundles/GUI/Mail/Small/Sign.txt"), File.ReadAllBytes(PathOf(Mail)));
        var saved = File.GetLastWriteTimeUtc(sign);
        File.WriteAllText(sign, "Howdy");
        _content.Write("Resources/Word/Terms.txt", "No");
        // The manifest is the last to be written.
        File.Delete(PathOf("linux"));
        Directory.CreateDirectory(PathOf("linux"));
        Assert.ThrowsAny<Exception>(() => Pack());
        Assert.NotEqual(packed, File.ReadAllBytes(PathOf(Mail)));
        File.WriteAllText(PathOf(Icons + ".1.draft"), "");

        Directory.Delete(PathOf("linux"));
        File.WriteAllText(sign, "Hello");
        File.SetLastWriteTimeUtc(sign, saved);
        File.Delete(Path.Combine(_content.Root, "Resources/Word/Terms.txt"));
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
        _target.Write("Word/Notes.txt", "Not the packer's");
        Pack();
        Assert.Equal("PNG"u8, File.ReadAllBytes(Path.Combine(_target.Root, "Texture/Banner/Spring.png")).AsSpan(1, 3));

        File.Move(Path.Combine(_content.Root, "Resources/Word/Agreement.txt"), Path.Combine(_content.Root, "Resources/Word/Terms.txt"));
        Directory.Delete(Path.Combine(_content.Root, "Texture"), recursive: true);
        Directory.Delete(Path.Combine(_target.Root, "Texture"), recursive: true);
        Pack();
        Assert.Equal(["StageInfoVyr/1001.txt", "Word/Notes.txt", "Word/Terms.txt"], ((string[])["StageInfoVyr", "Word"])
            .SelectMany(folder => Directory.GetFiles(Path.Combine(_target.Root, folder), "*", SearchOption.AllDirectories))
            .Select(file => Path.GetRelativePath(_target.Root, file).Replace('\\', '/')).Order(StringComparer.Ordinal));

        File.Delete(Path.Combine(_target.Root, "Word/Terms.txt"));
        Pack();
        Assert.Equal("Yes", File.ReadAllText(Path.Combine(_target.Root, "Word/Terms.txt")));
    }

    [Fact]
    public void TheManifestNamesHashesAndNeeds()
    {
        Pack();
        var manifest = (BundleManifest)Load(Read("linux"), "AssetBundleManifest", typeof(BundleManifest))!;
        Assert.Equal([Mail, Icons, Scenes, "assets-bundles-sound"], manifest.Names.OrderBy(name => name.EndsWith("sound")));
        Assert.Equal([Icons], manifest.DependenciesOf(Mail));
        Assert.Equal([Mail, Icons], manifest.DependenciesOf(Scenes));
        Assert.Equal(BundleHash.Of(File.ReadAllBytes(PathOf(Icons))), manifest.HashOf(Icons));
        Assert.False(manifest.HashOf("other").IsValid);
        Assert.Equal((true, false), (Read(Scenes).HoldsScenes, Read(Mail).HoldsScenes));
    }

    [Fact]
    public void AssetsComeOutAsTheyWentIn()
    {
        Pack();
        var sprite = (Sprite)Load(Read(Icons), "Assets/Bundles/GUI_Common/Icons/Coin.png", typeof(Sprite))!;
        Assert.Equal((new Vector2(8), new Vector4(1, 2, 3, 4), new Vector2(0, 1)), (sprite.Size, sprite.Border, sprite.Pivot));
        Assert.Equal([255, 0, 0, 255], sprite.Picture.Pixels[..4]);
        Assert.Equal("Hello", ((TextAsset)Load(Read(Mail), "GUI/Mail/Small/Sign", typeof(TextAsset))!).Text);
        Assert.Null(Load(Read(Mail), "GUI/Mail/Nothing", typeof(TextAsset)));
        Assert.NotNull(Load(Read("assets-bundles-sound"), "Sound/Click.mp3", typeof(SoundClip)));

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
        Assert.NotNull(Layouts.Open("GUI/Mail/MailWnd").Children[0].Get<Image>()!.Sprite);
        Asset.RemoveSource(folder);
    }

    [Fact]
    public void WhatIsPackedAnewWhileItIsInUseIsFoundInItsNewPlace()
    {
        _content.Write("Bundles/GUI/Mail/Last.txt", "Yours");
        Pack();
        var mail = Bundle.ReadFile(PathOf(Mail));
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
        var wave = new SoundWave(44100, 2, [.. Enumerable.Range(0, 2 * 50001).Select(i => (short)(8000 * MathF.Sin(i / 2 * 0.05f)))]);
        _content.Write("Bundles/BGM/a.ogg", "");
        File.WriteAllBytes(Path.Combine(_content.Root, "Bundles/BGM/a.ogg"), OggWriter.Write(wave));
        Pack();
        var clip = (SoundClip)Load(Read("assets-bundles-bgm"), "BGM/a.mp3", typeof(SoundClip))!;
        Assert.Equal(wave.Samples.Length, clip.Wave.Samples.Length);
        var worst = Enumerable.Range(0, 50001).Max(i => Math.Abs(clip.Wave.Samples[i * 2] - wave.Samples[i * 2]));
        Assert.InRange(worst, 0, 1500);
    }

    [Fact]
    public void DamagedBundlesAreRefused()
    {
        Pack();
        var bytes = File.ReadAllBytes(PathOf(Mail));
        var random = new Random(1);
        for (var i = 0; i < 500; i++)
        {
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
        var request = bundle.LoadAsync(name, type);
        StepUntilDone(request);
        return request.Result;
    }

    private IEnumerable<string> PackAndListen(PackCache? cache = null)
    {
        var told = new List<string>();
        EngineLog.Written += Take;
        ContentPacker.Pack(_content.Root, _target.Root, "linux", cache);
        EngineLog.Written -= Take;
        return told.Order(StringComparer.Ordinal);

        void Take(LogLevel level, string text)
        {
            lock (told)
                told.Add(text);
        }
    }

    private int Pack() => ContentPacker.Pack(_content.Root, _target.Root, "Linux");

    private string PathOf(string name) => Path.Combine(_target.Root, "linux", name);

    private Bundle Read(string name) => Bundle.Read(File.ReadAllBytes(PathOf(name)));
}
