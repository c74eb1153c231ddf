namespace Vyr.Tools.Sheets;

internal static class ContentRoot
{
    /// <summary>The folder "content" of this folder or of the nearest one above that has it.</summary>
    public static string? Find()
    {
        for (var folder = new DirectoryInfo(Environment.CurrentDirectory); folder != null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(content))
                return content;
        }

        return null;
    }
}
