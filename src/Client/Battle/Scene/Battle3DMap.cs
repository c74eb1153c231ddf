/*
 * Swaps the scenery under the board and passes pointer input on as events. Load3DMap is a routine
 * that must be run to its end, since it places, layers and activates the copy only after the asset
 * has arrived. The pointer handlers are set when the component is created and do not depend on a
 * loaded map.
 */
using System.Collections;
using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>Holds scenery that is loaded under a running board, and tells when it is dragged.</summary>
public sealed class Battle3DMap : Component
{
    private const string Folder = Constants.BundleAssetPathPrefix + "BattleMap/";

    public SceneObject? m_MapObj { get; private set; }

    public event Action<Vector2>? OnDragFloor;

    public event Action<Battle3DMap>? OnDragOverFloor;

    public event Action<Vector2>? OnScrollFloor;

    /// <summary>Replaces the scenery; by nothing, if there is none of that name.</summary>
    public IEnumerator Load3DMap(string pPath)
    {
        var load = Asset.LoadAsync<Template>(Folder + pPath);
        yield return load;
        // Destroyed only after the wait, so the old scenery stays up while the new one loads.
        m_MapObj?.Destroy();
        m_MapObj = load.Result?.Copy(Object);
        if (m_MapObj == null)
            yield break;
        m_MapObj.Name = "mesh3DMap";
        m_MapObj.LocalPosition = default;
        m_MapObj.LocalAngles = new Vector3(0, 135, 0);
        // The copy takes the layer of the object that holds it, all the way down.
        m_MapObj.SetLayerOfAll(Object.Layer);
        m_MapObj.Active = true;
    }

    public void OnDragDelegate(PointerEvent e) => OnDragFloor?.Invoke(e.Movement / BattleCell.DragDivisor);

    public void OnEndDragDelegate(PointerEvent e) => OnDragOverFloor?.Invoke(this);

    public void OnScrollDelegate(PointerEvent e) => OnScrollFloor?.Invoke(e.Notches);

    protected override void OnCreated()
    {
        // The handlers are assigned, not added, so they replace what an existing PointerEvents
        // held.
        var pointer = Object.GetOrAdd<PointerEvents>();
        (pointer.Dragged, pointer.DragEnded, pointer.Scrolled) = (OnDragDelegate, OnEndDragDelegate, OnScrollDelegate);
    }
}
