namespace Vyr.Tools;

/// <remarks>The talks, and the lines that were written for them.</remarks>
public sealed partial class ContentCheck
{
    private void CheckTalks()
    {
        var (talks, said) = (new HashSet<uint>(), new HashSet<uint>());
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
            said.UnionWith(talk.Lines ?? []);
            if (talk.Lines != null && uint.TryParse(name, out var id))
                talks.Add(id);
        }

        // The last lines of a talk may wait for their steps.
        foreach (var lines in settings.Dialog.Select(line => line.Id).GroupBy(line => line / ScriptDraft.StepsOfTalk).Where(lines => talks.Contains(lines.Key)))
        {
            Begin($"Bundles/DialogVyr/{lines.Key}.txt");
            foreach (var line in lines.Where(line => !said.Contains(line) && lines.Any(later => later > line && said.Contains(later))))
                Note($"no step says the line {line}.");
        }
    }
}
