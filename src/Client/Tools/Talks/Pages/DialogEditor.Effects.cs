using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace Vyr.Tools;

/// <remarks>The effects of a step. They are seen in the play test.</remarks>
public sealed partial class DialogEditor
{
    private static readonly string[] speedText = ["快", "中", "慢"], timesText = ["一", "二", "三"];

    // The captions of the effects that have three modes.
    private static readonly Dictionary<int, string> TimedFades = new()
    {
        [(int)StageEffectType.BlackScreenSpStepIn] = "黑{0}淡入",
        [(int)StageEffectType.BlackScreenSpStepOut] = "黑{0}淡出",
        [(int)StageEffectType.WhiteScreenSpStepIn] = "白{0}淡入",
        [(int)StageEffectType.WhiteScreenSpStepOut] = "白{0}淡出",
    };

    private static readonly Dictionary<int, string> CountedHits = new() { [(int)ActionEffectType.Blow] = "打擊{0}下", [(int)ActionEffectType.Slash] = "斬擊{0}下" };

    [Wired] private TabBox SubEffectTabBox = null!;
    [Wired] private SceneObject StageEffect = null!, SettingEffect = null!, ShakeEffect = null!, ActionEffect = null!, TalkEffect = null!;
    [Wired] private ChoiceButtons StageEffectTypeBtns = null!, SettingEffectTypeBtns = null!, ShakeEffectTypeBtns = null!, ActionEffectTypeBtns = null!;
    [Wired] private ChoiceButtons ActionSELoopBtns = null!, TalkBlockEffectTypeBtns = null!, TalkTextEffectTypeBtns = null!;
    [Wired] private InputField ShakeSEID = null!, ActionSEID = null!;

    private TabbedPages<EffectDetailType> _effectPages = null!;

    public enum EffectDetailType { StageEffect, SettingEffect, ShakeEffect, ActionEffect, TalkEffect, None = 99 }

    private void EffectBtnFunc()
    {
        _effectPages = new(
            SubEffectTabBox, [("轉場特效", StageEffect), ("場景特效", SettingEffect), ("搖晃特效", ShakeEffect), ("反應特效", ActionEffect), ("對話特效", TalkEffect)]);
        BindModes(StageEffectTypeBtns, step => ref step.cStageEffectType, step => ref step.cStageModeType, TimedFades, speedText);
        _stepForm.OneOrNone(SettingEffectTypeBtns, step => ref step.cSettingEffectType);
        _stepForm.OneOrNone(ShakeEffectTypeBtns, step => ref step.cShakeEffectType);
        _stepForm.Words(ShakeSEID, step => ref step.pShakeSEId);
        BindModes(ActionEffectTypeBtns, step => ref step.cActionEffectType, step => ref step.cActionModeType, CountedHits, timesText);
        _stepForm.Words(ActionSEID, step => ref step.pActionSEId);
        _stepForm.Flag(ActionSELoopBtns, step => ref step.bActionSELoop);
        _stepForm.OneOrNone(TalkBlockEffectTypeBtns, step => ref step.cTalkBlockEffectType);
        _stepForm.OneOrNone(TalkTextEffectTypeBtns, step => ref step.cTalkTextEffectType);
    }

    /// <summary>A row of effects of which one or none holds. Clicks lead those with a caption through their modes before they are off.</summary>
    private void BindModes(
        ChoiceButtons row, RecordForm<DialogInfo>.FieldOf<byte> effect, RecordForm<DialogInfo>.FieldOf<byte> mode, Dictionary<int, string> captions, string[] modeWords)
    {
        Color[] colors = [Yellow, new(0, 1, 0), Red];
        row.Clicked = place => _stepForm.Edit(step =>
        {
            var (clicked, holds) = (place + 1, effect(step) == place + 1);
            var next = !captions.ContainsKey(clicked) ? 0 : holds ? mode(step) + 1 : 1;
            var isOff = (holds && mode(step) == 0) || next > modeWords.Length;
            (effect(step), mode(step)) = isOff ? default : ((byte)clicked, (byte)next);
        });
        _stepForm.Shows(step =>
        {
            row.Show(effect(step) - 1);
            foreach (var (value, caption) in captions)
            {
                var isInMode = value == effect(step) && mode(step) >= 1 && mode(step) <= modeWords.Length;
                row.Buttons[value - 1].Caption = string.Format(null, caption, modeWords[isInMode ? mode(step) - 1 : 0]);
                if (isInMode)
                    ChoiceButtons.Paint(row.Buttons[value - 1], colors[mode(step) - 1]);
            }
        });
    }
}
