using Assets.Modules.Battle;
using Assets.Modules.Dialog;

namespace Vyr.Tools;

/// <summary>The steps of the talk that is being written, and the rules by which they and their figures get their ids.</summary>
public sealed class ScriptDraft(List<DialogInfo> steps)
{
    public const uint StepsOfTalk = 100;

    /// <summary>The ids of a later talk's steps would not fit.</summary>
    public const uint LastTalkId = uint.MaxValue / StepsOfTalk - 1;

    public List<DialogInfo> Steps { get; } = steps;

    /// <summary>An empty step takes the place. Ids stay with their places, and links as they are.</summary>
    public void Insert(int index, uint talkId)
    {
        NumberAs(talkId);
        var ids = Steps.ConvertAll(step => step.uDialogInfoID);
        ids.Add(ids.Append(talkId * StepsOfTalk).Max() + 1);
        Steps.Insert(index, new DialogInfo());
        foreach (var (step, id) in Steps.Zip(ids))
            step.uDialogInfoID = id;
    }

    /// <summary>The others are numbered anew; links stay as they are.</summary>
    public void Delete(int index, uint talkId)
    {
        NumberAs(talkId);
        Steps.RemoveAt(index);
        Number(talkId);
    }

    public void Replace(int index, DialogInfo step) => (step.uDialogInfoID, Steps[index]) = (Steps[index].uDialogInfoID, step);

    public void ResetNextDialog()
    {
        foreach (var step in Steps)
            step.uNextDialogId = Find(step.uDialogInfoID + 1)?.uDialogInfoID ?? 0;
    }

    /// <summary>Steps to which no player comes, in words for the designer.</summary>
    public IEnumerable<string> FindSkipped()
    {
        List<DialogInfo> reached = [.. Steps.Take(1)];
        for (var i = 0; i < reached.Count; i++)
            reached.AddRange(WaysFrom(reached[i]).Distinct().Select(Find).OfType<DialogInfo>().Except(reached).ToArray());
        int[] skipped = [.. Steps.Index().Where(step => !reached.Contains(step.Item)).Select(step => step.Index + 1)];
        return skipped is [] ? [] : [$"Players never see step {string.Join(", ", skipped)}: no way leads there."];
    }

    /// <summary>Lines that nobody has written, for which the game leaves something out.</summary>
    public IEnumerable<string> FindLostLines(Func<uint, bool> exists) =>
        from step in Steps.Index()
        from line in (uint[])
        [
            step.Item.uTalkSettingId, step.Item.uOption1TalkId, step.Item.uOption2TalkId, step.Item.uOption3TalkId,
            step.Item.uNarrationSettingId, step.Item.uShowHeroTalkId, step.Item.uTitleSettingId,
        ]
        where line != 0 && !exists(line)
        select $"Step {step.Index + 1}: there is no line {line}.";

    /// <summary>Links that end the talk early or hold it for ever, in words for the designer.</summary>
    public IEnumerable<string> FindWrongLinks()
    {
        foreach (var (index, step) in Steps.Index())
        {
            (string Name, uint Target)[] links =
            [
                (", answer 1,", step.uOption1TalkId == 0 ? 0 : step.uOption1NextDialogId),
                (", answer 2,", step.uOption2TalkId == 0 ? 0 : step.uOption2NextDialogId),
                (", answer 3,", step.uOption3TalkId == 0 ? 0 : step.uOption3NextDialogId),
                ("", step.uNextDialogId),
            ];
            foreach (var (name, target) in links)
            {
                if (target == step.uDialogInfoID)
                    yield return $"Step {index + 1}{name} leads back to itself.";
                else if (target != 0 && Find(target) == null)
                    yield return $"Step {index + 1}{name} leads to {target}, which doesn't exist.";
            }
        }
    }

    /// <summary>Steps that bear the ids of another talk would not be played. They get this one's, and their links follow.</summary>
    public void NumberAs(uint talkId)
    {
        if (Steps is [] || Steps[0].uDialogInfoID / StepsOfTalk == talkId)
            return;
        var oldIds = Steps.ConvertAll(step => step.uDialogInfoID);
        Number(talkId);
        foreach (var step in Steps)
        {
            Follow(ref step.uNextDialogId);
            Follow(ref step.uOption1NextDialogId);
            Follow(ref step.uOption2NextDialogId);
            Follow(ref step.uOption3NextDialogId);
        }

        void Follow(ref uint link)
        {
            if (link != 0 && oldIds.IndexOf(link) is >= 0 and var index)
                link = Steps[index].uDialogInfoID;
        }
    }

    /// <summary>The id for a new figure: that of the same hero on the same cell in the step before, or, for a first step, in the next.</summary>
    public string CheckTheSameSDInAbuttingDialogInfoObj(DialogInfo step, uint heroId, GridPos cell)
    {
        var neighbour = Find(step.uDialogInfoID - 1) ?? Find(step.uDialogInfoID + 1);
        var id = neighbour?.aDialogSDList.Find(figure => figure.uSDHeroId == heroId && figure.vPos == cell)?.pSDHeroInfoId;
        return Guid.TryParse(id, out _) && !step.aDialogSDList.Exists(figure => figure.pSDHeroInfoId == id) ? id : $"{Guid.NewGuid()}";
    }

    /// <summary>A figure whose id is no GUID gets one, the same in all steps.</summary>
    public void MendFigureIds()
    {
        Dictionary<string, string> mended = [];
        foreach (var step in Steps)
        {
            foreach (var figure in step.aDialogSDList.Where(figure => figure.pSDHeroInfoId != "" && !Guid.TryParse(figure.pSDHeroInfoId, out _)))
            {
                mended.TryAdd(figure.pSDHeroInfoId, $"{Guid.NewGuid()}");
                figure.pSDHeroInfoId = mended[figure.pSDHeroInfoId];
            }

            step.pAttacker = mended.GetValueOrDefault(step.pAttacker, step.pAttacker);
        }
    }

    /// <summary>Where a player can go. Answers take the place of the next step.</summary>
    private static uint[] WaysFrom(DialogInfo step)
    {
        (uint Line, uint Step)[] answers =
            [(step.uOption1TalkId, step.uOption1NextDialogId), (step.uOption2TalkId, step.uOption2NextDialogId), (step.uOption3TalkId, step.uOption3NextDialogId)];
        uint[] ways = [.. answers.TakeWhile(answer => answer.Line != 0).Select(answer => answer.Step)];
        return ways is [] ? [step.uNextDialogId] : ways;
    }

    private DialogInfo? Find(uint id) => Steps.Find(step => step.uDialogInfoID == id);

    private void Number(uint talkId)
    {
        foreach (var (index, step) in Steps.Index())
            step.uDialogInfoID = talkId * StepsOfTalk + (uint)index + 1;
    }
}
