using Vyr.Ui;

namespace Vyr.Tools;

/// <summary>The file of a folder that a tool has open. What others have put there is replaced only if the designer says so.</summary>
/// <param name="draft">Writes what is in the tool now, to tell whether it has changed.</param>
public sealed class OpenFile(ToolFolder folder, Func<string> draft)
{
    private string _savedDraft = draft();
    private string? _text;

    /// <summary>As it was last loaded or saved; none if the next one is new.</summary>
    public string? Name { get; private set; }

    public bool HasUnsaved => draft() != _savedDraft;

    /// <summary>Once the tool has taken over what is in the file.</summary>
    /// <param name="name">Nothing for something new.</param>
    public void Open(string? name) => Keep(name, name == null ? null : folder.Read(name));

    /// <summary>For what the tool only writes in another way: that alone leaves nothing to save.</summary>
    public void Rephrase(Action change)
    {
        var wasSaved = !HasUnsaved;
        change();
        if (wasSaved)
            _savedDraft = draft();
    }

    /// <summary>What is in the tool belongs to no file any more.</summary>
    public void Leave() => Name = null;

    /// <summary>What saving would mean for a file that is there and not open here; empty if there is none.</summary>
    /// <param name="buttons">Those that save, such as "Save and Play".</param>
    public string WarnOfOther(string name, string buttons) => !IsOther(name) ? ""
        : folder.WhyNot(name) == null ? $"{name}.txt exists. {buttons} would replace it."
        : $"{name}.txt can't be read, and {buttons} won't replace it.";

    /// <param name="write">Makes the text, once it is wanted.</param>
    /// <param name="failed">Hears what to tell the designer.</param>
    public void Save(string name, Func<string> write, Action saved, Action<string> failed)
    {
        var dispute = IsOther(name) ? $"{name}.txt exists and is not open here."
            : folder.Has(name) && folder.Read(name) != _text ? $"{name}.txt was changed elsewhere after you opened it."
            : null;
        if (dispute != null && folder.WhyNot(name) == null)
        {
            AlertYesNo.Create(
                null, dispute, "Replace", "Keep it", Write, () => failed($"{name}.txt is left as it was."), redText: "What is in it now would be lost.");
        }
        else
        {
            Write();
        }

        void Write()
        {
            var text = write();
            if (!folder.TrySave(name, text, out var failure))
            {
                failed(failure);
                return;
            }

            Keep(name, text);
            saved();
        }
    }

    private bool IsOther(string name) => name != Name && folder.Has(name);

    private void Keep(string? name, string? text) => (Name, _text, _savedDraft) = (name, text, draft());
}
