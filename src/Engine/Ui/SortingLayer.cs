namespace Vyr.Engine;

/// <summary>The coarse drawing order of canvases, figures and particles; within one, their order number decides.</summary>
public enum SortingLayer
{
    Default,
    Ui,
}
