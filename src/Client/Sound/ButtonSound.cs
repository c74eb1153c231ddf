/*
 * Plays a click sound through SoundManager when its object receives a pointer event. The kind
 * chosen in PlaySoundType is turned into a sound name at each event, so a change takes effect with
 * the next one. Without a sound manager it only logs a warning.
 */
using Vyr.Engine;

namespace Vyr.Sound;

/// <summary>Lets the control on its object be heard when it is clicked.</summary>
public sealed class ButtonSound : Component, IPointerReceiver
{
    public SoundType PlaySoundType = SoundType.Normal;

    /// <summary>
    /// Asks for the event ahead of the click, so the sound is requested before the click is
    /// handled.
    /// </summary>
    PointerKind IPointerReceiver.Takes => PointerKind.BeforeClick;

    private string SoundName => PlaySoundType switch
    {
        SoundType.Normal => "system/click_normal",
        SoundType.Next => "system/click_next",
        SoundType.Cancel => "system/click_cancel",
        SoundType.TabTurn => "system/click_page_turn",
        SoundType.Button => "system/click_button",
        _ => "",
    };

    void IPointerReceiver.OnPointer(PointerEvent e)
    {
        if (GData.Instance.GetService<SoundManager>() is { } sounds)
            sounds.PlaySound(SoundName);
        else
            EngineLog.Warning("soundManager null");
    }

    public enum SoundType
    {
        Normal = 1,
        Next = 2,
        Cancel = 3,
        TabTurn = 4,
        Button = 5,
    }
}
