/*
 * Both factories hand back a fresh instance that keeps none of the arguments, and setting the
 * canvas order does nothing unless overridden.
 */
namespace Vyr.Ui;

/// <summary>The message prompt with one button.</summary>
public class AlertMessage
{
    public static AlertMessage Create(uint stringId, uint okStringId = 0, Action? onOk = null) => new();

    public static AlertMessage Create(string text, string okText = "", Action? onOk = null) => new();

    public virtual void SetCanvasOrder(int order)
    {
    }
}
