using System.Reflection;
using Assets.Modules.Dialog;
using Assets.Modules.Battle;
using GameCore;
using GameCore.HerosGameCore;
using Norv.Utilities;
using Vyr.Engine;
using Vyr.Sound;
using Vyr.Story;

namespace Vyr.Tools;

/// <summary>Finds what a talk asks for and the game would leave out, in words for its designer.</summary>
internal sealed class TalkCheck(GameSettingContext settings)
{
    /// <summary>How many parts, divided by "#", a step has: itself, its portraits and its figures.</summary>
    private const int PartsOfStep = 3;

    /// <summary>The plain numbers that stand for something.</summary>
    private static readonly (FieldInfo Field, Type Kind)[] Numbers =
    [
        .. from record in (Type[])[typeof(DialogInfo), typeof(DialogHeroInfo), typeof(DialogSDHeroInfo)]
           from field in record.GetFields()
           let kind = KindOf(field.Name)
           where kind != null
           select (field, kind),
    ];

    /// <param name="name">The talk's number, as its file is called.</param>
    public IEnumerable<string> Find(string name, string text)
    {
        var pieces = DialogScript.Split(text);
        // Alone, for the second step would be taken for a figure, and be full of mistakes.
        if (Array.FindIndex(pieces, piece => piece.Split('#').Length > PartsOfStep) is >= 0 and var joined)
            return [$"Step {joined + 1} has more than {PartsOfStep} parts. Is the ; behind it missing?"];
        string[] unread = [.. pieces.Index().Where(piece => !DialogScript.IsWhole(piece.Item)).Select(piece => $"Step {piece.Index + 1}: {ContentCheck.HalfRead}")];
        // Without a step, the others would have wrong numbers and links.
        if (!DialogScript.TryRead(text, out var steps))
            return unread;
        NameKept(steps);
        return [.. unread, .. FindForeign(name, steps), .. Find(steps)];
    }

    /// <summary>A portrait whose hero a later step leaves out stays who it was.</summary>
    private static void NameKept(List<DialogInfo> steps)
    {
        Dictionary<uint, uint> heroes = [];
        foreach (var portrait in steps.SelectMany(step => step.aDialogHeros))
        {
            if (portrait.uDialogHeroId == 0)
                portrait.uDialogHeroId = heroes.GetValueOrDefault(portrait.uDialogHeroInfoId);
            heroes[portrait.uDialogHeroInfoId] = portrait.uDialogHeroId;
        }
    }

    /// <summary>The talk begins with its own first number, so steps that were copied from an earlier one are left out.</summary>
    private static IEnumerable<string> FindForeign(string name, List<DialogInfo> steps) =>
        uint.TryParse(name, out var talk) && talk <= ScriptDraft.LastTalkId && steps.FindIndex(step => step.uDialogInfoID < talk * ScriptDraft.StepsOfTalk) is >= 0 and var foreign
            ? [$"Step {foreign + 1} is never shown: its uDialogInfoID is {steps[foreign].uDialogInfoID}, and this talk's begin with {talk * ScriptDraft.StepsOfTalk + 1}."] : [];

    private IEnumerable<string> Find(List<DialogInfo> steps)
    {
        var draft = new ScriptDraft(steps);
        string[] links = [.. draft.FindWrongLinks()];
        return
        [
            .. draft.FindLostLines(line => settings.Dialog.Find(line) != null), .. links.Length > 0 ? links : draft.FindSkipped(),
            .. from step in steps.Index()
               from lack in FindLost(step.Item).Select(lack => $"there is no {lack}.").Concat(FindUnknown(step.Item))
               select $"Step {step.Index + 1}: {lack}",
        ];
    }

    private IEnumerable<string> FindLost(DialogInfo step) =>
    [
        .. Lost<Sprite>("background", TalkBackdrop.Folder, [step.pBackgroundPic]),
        .. Lost<SoundClip>("music", SoundManager.DefaultBgmPath, [step.pBackgroundBGM]),
        .. Lost<SoundClip>("sound", SoundManager.DefaultSoundPath,
        [
            step.pBackgroundSE, step.pTalkSEId, step.pActionSEId, step.pShakeSEId, .. step.aDialogSDList.Select(figure => figure.pActionSE),
            .. step.aDialogHeros.SelectMany(hero => new[] { hero.pDebutSEId, hero.pReActionSEId, hero.pExitSEId }),
        ]),
        .. Lost<TextAsset>("map", Constants.BATTLEVYR_PATH, [step.pBackgroundMapScene]),
        .. Lost<Template>("timeline", TimeLineEditor.SkillFolder, [step.uTimeLime == 0 ? "" : DialogWnd.TimeLinePathOf(step.uTimeLime)]),
        .. Lost<Template>("effect", DialogWnd.EffectFolder, DialogWnd.EffectsOf(step)),
        .. Lost<Sprite>("figure", "HeroSD/", step.aDialogSDList.Select(figure => $"{figure.uSDHeroId}/wf-1")),
        .. from figure in step.aDialogSDList
        where figure.pOrderAnim != "" && !HasPose(figure.uSDHeroId, figure.pOrderAnim)
        select $"pose {figure.pOrderAnim} of figure {figure.uSDHeroId}",
        .. step.aDialogHeros.Select(hero => hero.uDialogHeroId).Concat(step is { uShowHeroId: 0, uShowHeroTalkId: 0 } ? [] : [step.uShowHeroId]).Distinct()
            .Where(hero => settings.Heros.Find(hero) == null).Select(hero => $"hero {hero}"),
        .. step.uTimeLime != 0 && !step.aDialogSDList.Exists(figure => figure.pSDHeroInfoId == step.pAttacker) ? [$"figure \"{step.pAttacker}\", its pAttacker. If no timeline is to play, take out uTimeLime"] : (string[])[],
        .. step.aDialogHeros.Select(hero => (ExpressionType)hero.cHeroExpressionType).Append((ExpressionType)step.cShowHeroExpression)
            .Where(face => !Enum.IsDefined(face)).Distinct().Select(face => $"expression {face}"),
    ];

    /// <summary>Numbers without a meaning, such as 33 for 3. The game leaves out what they were to do.</summary>
    private static IEnumerable<string> FindUnknown(DialogInfo step) =>
        from record in step.aDialogHeros.Concat<object>(step.aDialogSDList).Prepend(step)
        from known in Numbers
        where known.Field.DeclaringType == record.GetType() && !Enum.IsDefined(known.Kind, known.Field.GetValue(record)!)
        select $"{known.Field.Name} can't be {known.Field.GetValue(record)}; it is one of {PlainJson.Explain(known.Kind)}.";

    /// <summary>Mostly the field bears the name of what its number stands for.</summary>
    private static Type? KindOf(string field) => field switch
    {
        nameof(DialogHeroInfo.cDebutFuncType) or nameof(DialogHeroInfo.cExitFuncType) => typeof(InOutFuncType),
        nameof(DialogHeroInfo.cReActionHeroPosType) => typeof(HeroPosType),
        nameof(DialogHeroInfo.cHeroReverseType) => typeof(ReverseType),
        nameof(DialogSDHeroInfo.cMoodType) => typeof(DialogEmote),
        _ => typeof(DialogInfo).Assembly.GetType($"{typeof(DialogInfo).Namespace}.{field[1..]}"),
    };

    private static IEnumerable<string> Lost<T>(string what, string folder, IEnumerable<string> names)
        where T : class => names.Distinct().Where(name => name != "" && !Asset.Exists<T>(folder + name)).Select(name => $"{what} {name}");

    /// <summary>Flat figures show all frames that have the pose in their names, and all play their states.</summary>
    private static bool HasPose(uint figure, string pose) =>
        Array.Exists(Asset.ListNames<Sprite>($"HeroSD/{figure}"), frame => frame.Contains(pose, StringComparison.Ordinal))
        || Array.Exists(Asset.LoadAll<AnimationClip>($"HeroSD/{figure}"), state => state.Name == pose);
}
