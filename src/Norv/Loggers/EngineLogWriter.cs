/*
 * Buffers written text and passes it to the engineLog callback when a write ends in a newline. The
 * newline stays in the message.
 */
using System.Text;

namespace Norv.Loggers;

/// <summary>Feeds a text stream into the engine's plain log, one message for each finished line.</summary>
public sealed class EngineLogWriter(Action<string> engineLog) : TextWriter
{
    private readonly StringBuilder Buffer = new();

    public override void Flush()
    {
        var text = Buffer.ToString();
        Buffer.Clear();
        engineLog(text);
    }

    public override Encoding Encoding => Encoding.Default;

    public override void Write(char value)
    {
        Buffer.Append(value);
        CheckLastCharOrFlash(value);
    }

    /// <summary>
    /// Goes through the string overload, so the newline check runs once per call and not per
    /// character.
    /// </summary>
    public override void Write(char[] buffer, int index, int count) => Write(new string(buffer, index, count));

    public override void Write(string? value)
    {
        if (string.IsNullOrEmpty(value))
            return;
        Buffer.Append(value);
        // Only the last character counts: "a\nb" waits as a whole, and "a\nb\n" goes out as one
        // message.
        CheckLastCharOrFlash(value[^1]);
    }

    public void CheckLastCharOrFlash(char last)
    {
        if (last == '\n')
            Flush();
    }
}
