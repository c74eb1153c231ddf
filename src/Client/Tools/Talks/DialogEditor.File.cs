/*
 * Loads, saves, restarts and play-tests a talk. SetUpFile wires the buttons and creates _file,
 * which the other methods use, so it has to run first. Loading goes from LoadDialogInfo through
 * SetDialogInfoData to TakeSteps, which swaps in a new _draft and tells _file what now counts as
 * saved. Save, New and Play go through ExportDialogInfo; the last two pass it what comes next,
 * which runs only after a successful save or when there are no steps. The typed id, not the opened
 * file, decides where a save goes.
 */
using System.Collections;
using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Story;

namespace Vyr.Tools;

/// <remarks>The talk as a whole: its file, a fresh start, and the play test.</remarks>
public sealed partial class DialogEditor
{
    private const string SceneName = "Scene/DialogEditor";

    private static readonly string NoIdText = $"Type the talk's id first: only digits, at most {ScriptDraft.LastTalkId}.";

    [Wired] private InputField LoadInfoInput = null!;
    [Wired] private Button ImportDataBtn = null!, ExportDataBtn = null!, NewDataBtn = null!, PlayDialogInfoBtn = null!, PlayThisDialogInfoBtn = null!;
    [Wired] private Text Warning = null!;

    private OpenFile _file = null!;
    private ScriptDraft _draft = new([]);

    protected override IEnumerable<string> Unsaved => _file.HasUnsaved ? ["talk"] : [];

    /// <summary>
    /// The digit test rules out signs and spaces, which parsing alone would accept. Empty text
    /// passes it but fails to parse, as does a number too large for uint. "007" gives 7, and so the
    /// file 7.txt.
    /// </summary>
    private uint? TypedId => LoadInfoInput.Text.All(char.IsAsciiDigit) && LoadInfoInput.ToUInt() is <= ScriptDraft.LastTalkId and var id ? id : null;

    private void SetUpFile()
    {
        // OpenFile calls this delegate at once for its first saved state, so Steps must already be
        // usable here.
        _file = new(ToolFolders.Talks, () => DialogScript.Write(Steps));
        (ImportDataBtn.Clicked, ExportDataBtn.Clicked, NewDataBtn.Clicked) = (LoadDialogInfo, () => ExportDialogInfo(), () => ExportDialogInfo(NewDialogInfo));
        (PlayDialogInfoBtn.Clicked, PlayThisDialogInfoBtn.Clicked) = (() => PlayDialogInfo(from: null), PlayThisDialogInfo);
        LoadInfoInput.Changed = _ => ShowWarning();
    }

    private uint? AskTalkId()
    {
        if (TypedId == null)
            PrintFailure(NoIdText);
        return TypedId;
    }

    // Playing and starting anew save too, which is easily forgotten.
    private void ShowWarning() =>
        Warning.Content = TypedId is { } id && _file.WarnOfOther($"{id}", "Save, New and Play") is { Length: > 0 } warning ? warning
            : _draft.FindLostLines(line => LineOf(line) != null).Select(lack => $"{lack} New ones count after a restart.").Concat(_draft.FindWrongLinks()).FirstOrDefault() ?? "";

    private void LoadDialogInfo()
    {
        if (!m_bIsLoading && AskTalkId() is { } id)
            SetDialogInfoData(id);
    }

    private void SetDialogInfoData(uint id)
    {
        // A missing, a refused and an empty file all end here.
        if (ToolFolders.Talks.Read($"{id}") is not { Length: > 0 } text)
        {
            PrintLog("無對應資料 (no such talk)", Red);
            return;
        }

        // Parsed before the designer is asked, so a file that can't be read leaves the present
        // steps alone.
        if (!DialogScript.TryRead(text, out var steps))
        {
            PrintFailure($"{id}.txt has a step that can't be read. Nothing was loaded, and the file is left as it is.");
            return;
        }

        AskBeforeLosing(Unsaved, "Load", () => TakeSteps(id, steps, DialogScript.IsWhole(text)));
    }

    private void TakeSteps(uint id, List<DialogInfo> steps, bool isWhole)
    {
        _draft = new ScriptDraft(steps);
        _draft.MendFigureIds();
        // Only after the new draft is in place and mended: Open takes the steps as they are now
        // for the saved state, so mending does not count as an unsaved change.
        _file.Open($"{id}");
        ShowWarning();
        UpdateMainOption(DetailType.TalkDetail);
        SelectAndScroll(0);
        if (isWhole)
            PrintLog("讀取成功 (loaded)", Color.White);
        else
            PrintFailure($"{id}.txt has a portrait or figure that can't be read. The rest is loaded, but only another id can save it.");
    }

    /// <param name="then">Only if there are no steps that are not in the file now.</param>
    private void ExportDialogInfo(Action? then = null)
    {
        // "then" is dropped here, so New and Play do not go on either.
        if (m_bIsLoading)
        {
            PrintFailure("Not saved: the stage is still loading.");
        }
        else if (Step == null)
        {
            then?.Invoke();
        }
        else
        {
            EngineLog.Info("OnSelectObj sd : " + Step.aDialogSDList.Count);
            if (AskTalkId() is { } id)
                _file.Save($"{id}", () => WriteAs(id), Saved, PrintFailure);
        }

        void Saved()
        {
            ShowWarning();
            PrintLog($"{_file.Name} 存檔完成 (saved)", Color.White);
            then?.Invoke();
        }
    }

    /// <summary>
    /// OpenFile calls this only once the save goes ahead, so declining to replace a file leaves the
    /// steps' numbers alone. The form is shown again because its record may have a new number.
    /// </summary>
    private string WriteAs(uint id)
    {
        _draft.NumberAs(id);
        _stepForm.Show();
        return DialogScript.Write(Steps);
    }

    private void NewDialogInfo() => KeepLoading(StartRoutine(StartAfresh()));

    private IEnumerator StartAfresh()
    {
        var overlay = Service<LoadingCanvas>();
        yield return overlay.Cover();
        // Runs free of this object, which is destroyed while the scene may still be loading.
        Routine.StartFree(overlay.LoadScene(SceneName));
        Object.Destroy();
    }

    private void PlayThisDialogInfo()
    {
        if (Step != null)
            PlayDialogInfo(Step);
    }

    /// <summary>
    /// The start is worked out inside the callback, after saving has numbered the steps for this
    /// id: a step with the number id * StepsOfTalk + 3 gives 3. Worked out earlier, a number from
    /// another talk would give a wrong start.
    /// </summary>
    private void PlayDialogInfo(DialogInfo? from)
    {
        if (TypedId is not { } id)
        {
            EngineLog.Error("Parse dialog id fail: " + LoadInfoInput.Text);
            PrintFailure(NoIdText);
        }
        else
        {
            // The talk switches the editor off, and with it the editor's own routines.
            ExportDialogInfo(() => KeepLoading(Routine.StartFree(Play(id, from == null ? 0 : from.uDialogInfoID - id * ScriptDraft.StepsOfTalk))));
        }
    }

    private IEnumerator Play(uint id, uint startFrom)
    {
        yield return Service<LoadingCanvas>().Cover();
        yield return LeaveMap();
        yield return DialogWnd.Create(id, () => Object.Active = false, OnDialogFinish, editor: true, startFrom: startFrom);
    }

    private void OnDialogFinish()
    {
        // A talk that could not be played has left the overlay up.
        Service<LoadingCanvas>().SetLoad(100, 100);
        // Has to come before StartRoutine, since the editor's routines stop while it is switched
        // off.
        Object.Active = true;
        KeepLoading(StartRoutine(LeaveMap()));
        PickCell(null);
        ClearSDDataUI();
        SetDialogWnd(Step ?? new DialogInfo());
    }
}
