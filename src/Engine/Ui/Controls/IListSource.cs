namespace Vyr.Engine;

/// <summary>What a <see cref="ListView"/> shows, for lists whose cells differ in size or kind.</summary>
public interface IListSource
{
    int GetNumberOfCells(ListView list);

    /// <summary>The length of a cell along the way in which the list moves.</summary>
    float GetCellViewSize(ListView list, int index);

    /// <summary>
    /// Takes a cell from <see cref="ListView.TakeCell"/> and fills it whole: it may have shown another entry before, so
    /// handlers are set, not added.
    /// </summary>
    SceneObject GetCellView(ListView list, int index);
}
