/*
 * Checks the written talks in both directions: whatever a talk refers to must exist, and the talks
 * that the tables name must be exactly those that have a file. Texts holds the files by id, and
 * StepsOf parses one of them at each call. OfTheStory, InChronicle and InBattles gather the ids
 * from the tables and are evaluated anew at each use. A last test goes over the steps of all talks
 * together and looks for kinds of step and effect that none of them uses.
 */
using Assets.Modules.Dialog;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.TalkRelatedGameCore;
using GameCore.Tests.Sample;

namespace Client.Tests.Sample;

/// <summary>The talks of the sample, against the tables that name them and the things that a talk can do.</summary>
public class SampleTalkTests
{
    /// <summary>
    /// Added to OfTheStory by hand, beside the ids that come from the tables.
    /// </summary>
    private const uint BeforeTheFirstDungeon = 10;

    /// <summary>
    /// File names are the ids, so each must be a number. Another name would throw while the class
    /// is initialized, and all its tests would fail, not just one.
    /// </summary>
    private static readonly Dictionary<uint, string> Texts = Directory.EnumerateFiles(Path.Combine(SampleData.Content, "Bundles", "DialogVyr"))
        .ToDictionary(file => uint.Parse(Path.GetFileNameWithoutExtension(file)), File.ReadAllText);

    public static TheoryData<uint> Scripts => new(Texts.Keys);

    private static GameSettingContext Settings => SampleData.Settings;

    private static IEnumerable<uint> InChronicle => Settings.ReviewS.SelectMany(chapter => chapter.GroupObjs).Select(review => review.PlayReviewId);

    /// <summary>
    /// Stages hold their talks as text, so empty ones are removed before parsing. The other tables
    /// hold numbers, where 0 stands for no talk and is removed at the end.
    /// </summary>
    private static IEnumerable<uint> OfTheStory => Settings.Stages.SelectMany(stage => new[] { stage.firstOpenTalk, stage.firstPassTalk })
        .Where(talk => talk != "").Select(uint.Parse)
        .Concat(Settings.MainFlag.Where(flag => flag.OtherEvent == OtherEventType.ShowDialog).Select(flag => flag.EventValue))
        .Concat(Settings.Quests.Select(quest => quest.EndDialog))
        .Concat(Settings.WeeklyActivitys.Select(activity => activity.LeadingPlotId))
        .Append(BeforeTheFirstDungeon).Where(talk => talk != 0);

    /// <summary>
    /// Talks come from two places: the table of battle events, and the events laid out on each
    /// stage's map.
    /// </summary>
    private static IEnumerable<uint> InBattles => Settings.BattleEvents.SelectMany(happening => new[] { happening.BeforeDialog, happening.AfterDialog })
        .Concat(Settings.Stages.SelectMany(stage => SampleBattleTests.LayoutOf(stage).Events).Select(place => place.uTriggerDialog)).Where(talk => talk != 0);

    [Theory]
    [MemberData(nameof(Scripts))]
    public void EveryTalkCanBePlayedToItsEnd(uint script)
    {
        var steps = StepsOf(script);
        foreach (var step in steps)
        {
            // All the places where a step can refer to a text; 0 means that the place is unused.
            uint[] lines =
                [step.uTalkSettingId, step.uNarrationSettingId, step.uTitleSettingId, step.uShowHeroTalkId, step.uOption1TalkId, step.uOption2TalkId, step.uOption3TalkId];
            Assert.All(lines.Where(line => line != 0), line => Assert.NotNull(Settings.Dialog.Find(line)));
            // A step can lead on directly or through one of three options. Each id that is set
            // must be a step of the same script, as a talk can't jump into another.
            uint[] next = [step.uNextDialogId, step.uOption1NextDialogId, step.uOption2NextDialogId, step.uOption3NextDialogId];
            Assert.All(next.Where(id => id != 0), id => Assert.Contains(steps, other => other.uDialogInfoID == id));
            Assert.All(step.aDialogHeros, hero => Assert.NotNull(Settings.Heros.Find(hero.uDialogHeroId)));
            // A figure may be a hero or a monster. The cast gives ?? a common type for the two
            // kinds of row.
            Assert.All(step.aDialogSDList, figure => Assert.NotNull(Settings.Heros.Find(figure.uSDHeroId) ?? (object?)Settings.Monsters.Find(figure.uSDHeroId)));
            // When the line names a speaker, bHeroShadow must be true for the portraits of that
            // hero and false for the others. If the speaker has no portrait in the step, it must
            // be false for all of them. Lines without a name are not checked.
            if (Settings.Dialog.Find(step.uTalkSettingId) is { TalkName: not "" } line)
                Assert.All(step.aDialogHeros, hero => Assert.Equal(IsNamed(Settings.Heros.Find(hero.uDialogHeroId)!, line.TalkName), hero.bHeroShadow));
            Assert.True(step.pBackgroundMapScene == "" || File.Exists(Path.Combine(SampleData.Content, "Bundles", "BattleVyr", $"{step.pBackgroundMapScene}.txt")));
            // A step with portraits or figures may have no title, and narration only with
            // bNarrationPos set. The same narration without any faces passes either way.
            var hasFaces = step.aDialogHeros.Count + step.aDialogSDList.Count > 0;
            Assert.False(hasFaces && (step.uTitleSettingId != 0 || step is { uNarrationSettingId: not 0, bNarrationPos: false }), $"{step.uDialogInfoID} covers a face.");
        }
    }

    [Fact]
    public void TheTablesNameExactlyTheTalksThatAreWritten()
    {
        var ofFriends = Settings.HeroRelationship.SelectMany(pair => new[] { pair.ToExploreTalkId, pair.EndExploreTalkId });
        // Equality works both ways: a talk without a file fails, and so does a file that no table
        // names. Union drops the repeats of talks named in several places.
        Assert.Equal(Texts.Keys.Order(), OfTheStory.Union(InChronicle).Union(InBattles).Union(ofFriends).Order());
    }

    /// <summary>
    /// Only this direction is asked: the chronicle may hold talks that are not in OfTheStory.
    /// </summary>
    [Fact]
    public void TheChronicleKeepsTheWholeStory() => Assert.Empty(OfTheStory.Except(InChronicle));

    /// <summary>
    /// The battle's own map is on screen during these talks, so their steps must leave
    /// pBackgroundMapScene empty.
    /// </summary>
    [Fact]
    public void NoTalkInABattleReplacesItsMap() => Assert.All(InBattles.SelectMany(StepsOf), step => Assert.Empty(step.pBackgroundMapScene));

    [Fact]
    public void TheStoryUsesEveryKindOfStepAndEffect()
    {
        var steps = Texts.Keys.SelectMany(StepsOf).ToArray();
        var portraits = steps.SelectMany(step => step.aDialogHeros).ToArray();
        var figures = steps.SelectMany(step => step.aDialogSDList).ToArray();
        // Names of the enum values that no step, portrait or figure uses. InType is counted only
        // on steps with a title, so a value left on another step doesn't pass for a use.
        // Expressions that begin with "Sp" are not required.
        string[] unused =
        [
            .. Unused<DialogType>(steps.Select(step => step.cDialogType)),
            .. Unused<InType>(steps.Where(step => step.uTitleSettingId != 0).Select(step => step.cInType)),
            .. Unused<BackgroundSetTypeType>(steps.Select(step => step.cBackgroundSetType)),
            .. Unused<CameraBetweenType>(steps.Select(step => step.cCameraBetweenType)),
            .. Unused<CameraMoveType>(steps.Select(step => step.cCameraMoveType)),
            .. Unused<CameraZoomFuncType>(steps.Select(step => step.cCameraZoomFuncType)),
            .. Unused<StageEffectType>(steps.Select(step => step.cStageEffectType)),
            .. Unused<SettingEffectType>(steps.Select(step => step.cSettingEffectType)),
            .. Unused<ShakeEffectType>(steps.Select(step => step.cShakeEffectType)),
            .. Unused<ActionEffectType>(steps.Select(step => step.cActionEffectType)),
            .. Unused<TalkBlockEffectType>(steps.Select(step => step.cTalkBlockEffectType)),
            .. Unused<TalkTextEffectType>(steps.Select(step => step.cTalkTextEffectType)),
            .. Unused<InOutFuncType>(portraits.Select(portrait => portrait.cDebutFuncType)),
            .. Unused<InOutFuncType>(portraits.Select(portrait => portrait.cExitFuncType)),
            .. Unused<ReActionFuncType>(portraits.Select(portrait => portrait.cReActionFuncType)),
            .. Unused<ReverseType>(portraits.Select(portrait => portrait.cHeroReverseType)),
            .. Unused<ExpressionType>(portraits.Select(portrait => portrait.cHeroExpressionType)).Where(mood => !mood.StartsWith("Sp", StringComparison.Ordinal)),
            .. Unused<DialogEmote>(figures.Select(figure => figure.cMoodType)),
        ];
        // The story has no place for these.
        Assert.Equal(["EnterDream", "ExitDream", "Snow"], unused);

        // Counts different pairs of effect and mode, not steps: two steps with the same pair count
        // once, and mode 0 is left out.
        Assert.Equal(6, steps.Where(step => step.cActionModeType != 0).DistinctBy(step => (step.cActionEffectType, step.cActionModeType)).Count());
        // Features that no enum lists, each as a condition that at least one step has to meet. One
        // step may satisfy several.
        Predicate<DialogInfo>[] kinds =
        [
            step => step.uShowHeroTalkId != 0, step => step is { uNarrationSettingId: not 0, uTalkSettingId: not 0 }, step => step.uTimeLime != 0,
            step => step is { uTalkSettingId: 0, uNarrationSettingId: 0, uTitleSettingId: 0, uShowHeroTalkId: 0 }, step => step.bTalkSELoop,
            step => step.pBackgroundSE != "", step => step.pShakeSEId != "", step => step.pActionSEId != "", step => step.aCameraMovePos.x > 0,
        ];
        Assert.All(kinds, kind => Assert.Contains(steps, kind));
        Assert.Contains(portraits, portrait => portrait.bSetBlockAlpha);
        // The same for the small figures: walking, the second moving mode, both show actions, an
        // ordered animation and a sound.
        Predicate<DialogSDHeroInfo>[] deeds =
        [
            figure => figure.vTargetPosList.Count > 0, figure => figure.cMovingMode == 2, figure => figure.cShowAction == 1, figure => figure.cShowAction == 2,
            figure => figure.pOrderAnim != "", figure => figure.pActionSE != "",
        ];
        Assert.All(deeds, deed => Assert.Contains(figures, deed));
    }

    /// <summary>
    /// A line may use either form of a hero's name, and the match is exact, including case.
    /// </summary>
    private static bool IsNamed(HeroSetting hero, string name) => name == hero.Name || name == hero.FullName;

    /// <summary>
    /// Steps store these settings as bytes, so the enum values are converted to bytes for the
    /// comparison. With values 0, 1 and 2 and the bytes 0 and 2 in use, the name of 1 is returned.
    /// The order is that of Enum.GetValues, on which the expected list relies.
    /// </summary>
    private static IEnumerable<string> Unused<T>(IEnumerable<byte> used)
        where T : struct, Enum => Enum.GetValues<T>().ExceptBy(used, kind => Convert.ToByte(kind)).Select(kind => $"{kind}");

    private static List<DialogInfo> StepsOf(uint script)
    {
        // Fails the calling test when the text can't be parsed; an id without a file throws at the
        // lookup.
        Assert.True(DialogScript.TryRead(Texts[script], out var steps));
        return steps;
    }
}
