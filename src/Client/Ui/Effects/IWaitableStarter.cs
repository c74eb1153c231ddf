namespace Vyr.Ui;

/// <summary>A component whose start takes several frames.</summary>
public interface IWaitableStarter
{
    bool Started { get; }
}
