using System.Text.RegularExpressions;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>The states of animations that are asked for by name.</remarks>
public sealed partial class ContentCheck
{
    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits { get; }

    /// <summary>What figures do, seen from behind (wb, jb_loop), which has the name of the same from before (wf, jf_loop).</summary>
    [GeneratedRegex("(?<=^[a-z])b(?=$|_)")]
    private static partial Regex Behind { get; }

    private bool IsAsked(string state)
    {
        var texts = ProgramTexts.All;
        return texts.Count == 0 || texts.Contains(Behind.Replace(state, "f"))
            // The code puts some names together from texts and numbers.
            || Digits.Split(state).All(part => part == "" || texts.Contains(part))
            // Cutscenes, timelines and talks ask too.
            || content.Files.Any(file => file.Extension is AssetExtension.Template or ".txt" && file.ReadText().Contains($"\"{state}\""));
    }
}
