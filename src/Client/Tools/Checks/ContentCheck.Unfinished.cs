namespace Vyr.Tools;

/// <remarks>Files that can be read, and have lost what they are for.</remarks>
public sealed partial class ContentCheck
{
    private IEnumerable<string> FindUnfinished() =>
        from file in content.Files
        let lack = file.Path.StartsWith("Resources/Word/", StringComparison.Ordinal) && string.IsNullOrWhiteSpace(file.ReadText()) ? "there is nothing in it."
            : file.Extension == ".score" && file.Path.Contains("/BGM/") && !file.ReadText().Split('\n').Any(line => line.Trim() == "loop")
                ? "without a line \"loop\", the music breaks off before it begins anew."
            : ""
        where lack != ""
        select $"{file}: {lack}";
}
