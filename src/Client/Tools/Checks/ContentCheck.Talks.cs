namespace Vyr.Tools;

/// <remarks>The talks, and the lines that were written for them.</remarks>
public sealed partial class ContentCheck
{
    private void CheckTalks()
    {
        var said = new Dictionary<string, uint[]>();
        foreach (var name in ToolFolders.Talks.ListNames())
        {
            Begin($"Bundles/DialogVyr/{name}.txt");
            if (!ToolFolder.IsName(name))
            {
                Note("a name has only letters, digits, - and _.");
                continue;
            }

            var talk = new TalkCheck(settings);
            talk.Find(ToolFolders.Talks.Read(name) ?? "").ToList().ForEach(Note);
            _faces.AddRange(talk.Faces.Select(face => (face.Hero, face.Face, $"step {face.Step} of {_file}")));
            if (talk.Lines != null)
                said.Add(name, talk.Lines);
        }

        var all = said.Values.SelectMany(lines => lines).ToHashSet();
        foreach (var line in settings.Dialog.Select(line => line.Id).Where(line => !all.Contains(line)))
        {
            // A line may be left over on purpose, or wait for its step, but not while its neighbour is said in its place.
            if (said.GetValueOrDefault($"{line / ScriptDraft.StepsOfTalk}") is { } lines && lines.Any(later => later > line)
                && new[] { line - 1, line + 1 }.FirstOrDefault(near => lines.Count(other => other == near) > 1) is > 0 and var twice)
            {
                Begin($"Bundles/DialogVyr/{line / ScriptDraft.StepsOfTalk}.txt");
                Note($"the line {twice} is said twice, and {line} never.");
            }
        }
    }
}
