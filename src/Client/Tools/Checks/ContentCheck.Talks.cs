/*
 * Checks each talk by itself, then the talks against the pairs of heroes and the written lines.
 * CheckTalks has to read them all first, for CheckLeftOut must know what is said anywhere before
 * it calls a line unsaid.
 */
namespace Vyr.Tools;

/// <remarks>The talks, and the lines that were written for them.</remarks>
public sealed partial class ContentCheck
{
    private void CheckTalks()
    {
        var (said, shown) = (new Dictionary<string, uint[]>(), new Dictionary<string, uint[]>());
        foreach (var name in ToolFolders.Talks.ListNames())
        {
            Begin($"Bundles/DialogVyr/{name}.txt");
            if (!ToolFolder.IsName(name))
            {
                Note("a name has only letters, digits, - and _.");
                continue;
            }

            var talk = new TalkCheck(settings);
            talk.Find(name, ToolFolders.Talks.Read(name) ?? "").ToList().ForEach(Note);
            _faces.AddRange(talk.Faces.Select(face => (face.Hero, face.Face, $"step {face.Step} of {_file}")));
            // Hero 0 is left out, so a talk that shows nobody else has an empty array and isn't
            // held against any pair below.
            shown.Add(name, [.. talk.Faces.Select(face => face.Hero).Where(hero => hero != 0)]);
            if (talk.Lines != null)
                said.Add(name, talk.Lines);
        }

        CheckLeftOut(said);
        // Pairs may share a talk, but not that of others.
        foreach (var pair in settings.HeroRelationship)
        {
            Begin($"hero_relationship.xml #{pair.Id}");
            // A pair with the same talk at both ends gets one note, not two.
            foreach (var talk in new[] { pair.ToExploreTalkId, pair.EndExploreTalkId }.Distinct())
            {
                // One shared hero is enough. A talk that wasn't read passes as well.
                if (shown.GetValueOrDefault($"{talk}") is { Length: > 0 } heroes && !heroes.Intersect(pair.RelationshipHeroIds ?? []).Any())
                    Note($"the talk {talk} is of others: none of these heroes is in it.");
            }
        }
    }

    /// <summary>A line may be left over on purpose, or wait for its step, but not while its neighbour is said in its place.</summary>
    /// <param name="said">The lines of each talk.</param>
    private void CheckLeftOut(Dictionary<string, uint[]> said)
    {
        var all = said.Values.SelectMany(lines => lines).ToHashSet();
        var written = settings.Dialog.Select(line => line.Id).ToLookup(TalkOf);
        // Only talks with rows of their own, none of which is said in any talk.
        foreach (var (talk, lines) in said.Where(talk => written.Contains(talk.Key) && !written[talk.Key].Any(all.Contains)))
        {
            Begin($"Bundles/DialogVyr/{talk}.txt");
            if (lines.FirstOrDefault(line => line != 0) is > 0 and var other)
                Note($"it says the line {other}, which is of the talk {TalkOf(other)}, and none of its own.");
        }

        foreach (var line in settings.Dialog.Select(line => line.Id).Where(line => !all.Contains(line)))
        {
            var talk = TalkOf(line);
            // The talk must go on past the missing line, and a neighbour must be said more than
            // once. If a talk says 11, 13 and 13, then 12 is missing and 13 is told as said twice.
            if (said.GetValueOrDefault(talk) is { } lines && lines.Any(later => later > line)
                && new[] { line - 1, line + 1 }.FirstOrDefault(near => lines.Count(other => other == near) > 1) is > 0 and var twice)
            {
                Begin($"Bundles/DialogVyr/{talk}.txt");
                Note($"the line {twice} is said twice, and {line} never.");
            }
        }
    }

    /// <summary>
    /// Whole division puts all lines from one multiple of StepsOfTalk up to the next into one talk.
    /// The result has to equal the talk's file name, which is the key in said.
    /// </summary>
    private static string TalkOf(uint line) => $"{line / ScriptDraft.StepsOfTalk}";
}
