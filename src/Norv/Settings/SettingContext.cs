namespace Norv.Settings;

/// <summary>
/// Holds all game-data tables of a program and fills them. A table is a public property that can be read and set,
/// of one of the three table types, whose row type names at least one file.
/// </summary>
public abstract partial class SettingContext
{
    private const string FileKey = "Setting file";

    protected SettingContext(SettingContextOptions options)
    {
        Options = options;
    }

    public SettingContextOptions Options { get; }

    /// <summary>What an error of a load says, after the file that it arose in.</summary>
    public static string Describe(Exception error) => error.Data[FileKey] is string file ? $"{file}: {error.Message}" : error.Message;

    /// <summary>One step for each XML file. Whoever walks them calls <see cref="OnLoadFinished"/> at the end.</summary>
    public IEnumerable<LoadXmlFileStep> LoadFromXmlFilesWithoutCallFinished()
    {
        var total = XmlPropMetas.Sum(meta => meta.FileAttrs.Length);
        var index = 0;
        foreach (var meta in XmlPropMetas)
        {
            foreach (var step in meta.BeginXml(this, total, index))
                yield return step;
            index += meta.FileAttrs.Length;
        }
    }

    /// <summary>One step for each XML file; the load is finished when the walker asks for more after the last.</summary>
    public IEnumerable<LoadXmlFileStep> LoadFromXmlFiles()
    {
        foreach (var step in LoadFromXmlFilesWithoutCallFinished())
            yield return step;
        OnLoadFinished();
    }

    public void LoadFromXmlFiles(Action<LoadXmlFileStep> load)
    {
        foreach (var step in LoadFromXmlFiles())
            load(step);
    }

    /// <summary>Empties every table; the tables themselves stay in place.</summary>
    public void Clear()
    {
        OnClear();
        foreach (var meta in XmlPropMetas)
            meta.Clear(this);
    }

    /// <summary>Links and checks the data after a complete load.</summary>
    public virtual void OnLoadFinished()
    {
    }

    /// <summary>Empties what was derived from the tables, before they are cleared or loaded again.</summary>
    public virtual void OnClear()
    {
    }
}
