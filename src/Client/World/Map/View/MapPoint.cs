using System.Numerics;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace MapSpace;

/// <summary>Base of what marks a place on a map: a sign and a name, which tilt with the view.</summary>
public abstract class MapPoint : GameComponent
{
    [Wired] protected Image Icon = null!;
    [Wired] protected SceneObject NameArea = null!;
    [Wired] private Text NameVal = null!;
    [Wired(".")] private TweenAlpha TwnA = null!;
    [Wired(".")] private TweenScale TwnS = null!;
    [Wired] private TweenScale NameTwnS = null!;

    protected SceneObject? m_ReferenceObj;
    private float _tilt;
    private bool Init;

    public enum PointType : byte
    {
        StageArea = 0,
        EventPoint = 1,
        History = 2,
    }

    public PointType m_Type { get; private set; }

    /// <summary>The id of the area, event or stage; 0 before it is filled.</summary>
    public uint m_ID { get; private set; }

    public StageAreaSetting? XmlStageArea { get; protected set; }

    /// <summary>What other windows call it.</summary>
    public string PointName { get; protected set; } = "";

    public static Vector3 PlaceOf(StageAreaSetting area) => new(area.PositionX, area.PositionY, area.PositionZ);

    /// <summary>Its name hangs elsewhere, so that no other point covers it, and has to go too.</summary>
    public virtual void Delete()
    {
        NameArea.OrNone()?.Destroy();
        Object.Destroy();
    }

    protected void Place(PointType type, uint id, string name, Vector3 position, float tilt)
    {
        (m_Type, m_ID, NameVal.Content, _tilt) = (type, id, name, tilt);
        Object.LocalPosition = position;
        Object.LocalScale = TwnS.to;
        OnUpdate();
    }

    protected override void OnStart() => Init = true;

    protected override void OnEnabled()
    {
        if (!Init)
            return;
        TwnA.ResetToPlay();
        TwnS.ResetToPlay();
        NameTwnS.ResetToPlay();
    }

    protected override void OnUpdate() => Object.LocalAngles = new Vector3(_tilt + (m_ReferenceObj.OrNone()?.LocalAngles.X ?? 0), 0, 0);
}
