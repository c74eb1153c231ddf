using Vyr.Ui;

namespace Vyr.Tools;

/// <summary>The file of a folder that a tool has open. Any other that is there is replaced only if the designer says so.</summary>
public sealed class OpenFile(ToolFolder folder)
{
    /// <summary>As it was last loaded or saved; none if the next one is new.</summary>
    public string? Name { get; set; }

    public bool WouldReplaceAnother(string name) => name != Name && folder.Has(name);

    /// <param name="write">Makes the text, once it is wanted.</param>
    /// <param name="failed">Hears what to tell the designer.</param>
    public void Save(string name, Func<string> write, Action saved, Action<string> failed)
    {
        if (WouldReplaceAnother(name) && folder.WhyNot(name) == null)
        {
            AlertYesNo.Create(
                null, $"{name}.txt exists and is not open here.", "Replace", "Keep it", Write, () => failed($"{name}.txt is left as it was."),
                redText: "What is in it now would be lost.");
        }
        else
        {
            Write();
        }

        void Write()
        {
            if (!folder.TrySave(name, write(), out var failure))
            {
                failed(failure);
                return;
            }

            Name = name;
            saved();
        }
    }
}
