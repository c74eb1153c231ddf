namespace Norv.Settings;

/// <summary>Holds all game-data tables of a program and fills them.</summary>
public abstract class SettingContext
{
    public SettingContextOptions Options { get; }

    protected SettingContext(SettingContextOptions options)
    {
        Options = options;
    }

    protected virtual void OnLoadFinished()
    {
    }

    protected virtual void OnClear()
    {
    }
}
