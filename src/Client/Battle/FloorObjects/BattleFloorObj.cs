using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BattleGameCore;
using Vyr.Engine;
using static Assets.Modules.Battle.BattleEventPos;
using static GameCore.BattleGameCore.BattleObjSetting;

namespace BattleSpace;

/// <summary>A chest, a thing to collect, an obstacle or what can be stood on. It stands on its cell like a unit.</summary>
public sealed partial class BattleFloorObj : Component
{
    private const string Folder = Constants.BundleAssetPathPrefix + "BattleObj/";
    private const float OpeningSeconds = 2;
    private const float FindLift = 2.35f;

    /// <summary>Above the cells and shadows.</summary>
    private const int BelowFigures = -12;

    [Wired] private SceneObject m_3DObj = null!;
    [Wired] private SceneObject m_Shadow = null!;
    [Wired] private Image m_2DImage = null!;

    private bool _isOpened;

    public enum FloorObjType : byte
    {
        Pic2D = 0,
        Pic3D = 1,
        Animator2D = 2,
    }

    public FloorObjType m_Type { get; private set; }

    /// <summary>The number of its event in the stage.</summary>
    public int m_nIndex { get; set; }

    public BattleObjSetting m_ObjData { get; set; } = null!;

    public GridPos m_Pos { get; set; }

    public EvensPosForce m_EvensPosForce { get; set; }

    public int m_ObjHP { get; set; } = -1;

    /// <summary>A broken obstacle lets units pass.</summary>
    public bool IsBroken { get; set; }

    /// <summary>Only chests have one.</summary>
    public Animator? Animator { get; private set; }

    public bool bIsLock() => m_ObjData.CellPass == Solution.NO;

    /// <summary>It stays when its event has happened.</summary>
    public bool bAlWaysSHow() => m_ObjData.AlwaysShow == Solution.YES;

    public bool bForPlayer() => m_EvensPosForce is EvensPosForce.ForPlayer or EvensPosForce.ForAll;

    public bool bForEnemy() => m_EvensPosForce is EvensPosForce.ForEnemy or EvensPosForce.ForAll;

    /// <summary>The picture or model of a row; empty for a mere mark.</summary>
    public static string LookOf(BattleObjSetting row) => (row.PicType, row.ObjType) switch
    {
        (_, BattleObjType.EventCell) => "",
        (ObjPicType.Pic2D, BattleObjType.Box) => $"{Folder}{row.PicName}/prefabs/Sprite",
        (ObjPicType.Pic2D, BattleObjType.CollectQuest) => $"{Folder}{row.PicName}/{row.PicName}",
        _ => $"{Constants.BundleAssetPathPrefix}{row.PicFloder}/{row.PicName}",
    };

    /// <summary>All that rules ask is there with the first step; the picture follows.</summary>
    public IEnumerator SetData(BattleObjSetting data, int nIndex, BattleEventPos eventpos, BattleCell cell)
    {
        (m_ObjData, m_nIndex, m_Pos, m_EvensPosForce) = (data, nIndex, eventpos.vPos, eventpos.cEvensPosForce);
        Object.LocalPosition = cell.Object.LocalPosition + BattleUnit.UnitOffset;
        Object.LocalAngles = aCameraRoteType.FigureAngles();
        var offset = new Vector3(data.OffsetX, data.OffsetY, 0);
        var look = LookOf(data);
        yield return (data.PicType, data.ObjType) switch
        {
            (ObjPicType.Pic3D, _) => ShowModel(look, offset),
            (ObjPicType.Pic2D, BattleObjType.Box) => ShowBox(look, offset),
            (ObjPicType.Pic2D, BattleObjType.CollectQuest) => ShowPicture(look, offset with { Z = -1 }),
            (ObjPicType.Pic2D, _) when !bIsLock() => ShowBelowFigures(look, offset with { Z = -1 }),
            (ObjPicType.Pic2D, _) => ShowPicture(look, offset),
            _ => null,
        };
    }

    /// <summary>The chest opens and is gone.</summary>
    public IEnumerator OpenBoxAnim(Template? particleobj)
    {
        if (Animator == null)
            yield break;
        _isOpened = true;
        var particles = particleobj == null ? null : Put(particleobj, Object, Vector3.Zero);
        Animator.Play(m_bShowFaceBack ? "db" : "df");
        yield return Wait.Seconds(OpeningSeconds);
        Animator.Object.Active = m_Shadow.Active = false;
        particles?.Destroy();
    }

    /// <summary>A find rises above the head of who stands on it.</summary>
    public void Lift()
    {
        m_Shadow.Active = false;
        TweenPosition.Begin(m_2DImage.Object, 1, m_2DImage.Object.LocalPosition + new Vector3(0, FindLift, 0));
    }

    private IEnumerator ShowModel(string path, Vector3 offset)
    {
        m_Type = FloorObjType.Pic3D;
        var load = Asset.LoadAsync<Template>(path);
        yield return load;
        if (load.Result is not { } model)
            yield break;
        Put(model, m_3DObj, offset);
        m_Shadow.Active = true;
    }

    private IEnumerator ShowBox(string path, Vector3 offset)
    {
        var load = Asset.LoadAsync<Template>(path);
        yield return load;
        if (load.Result is not { } figure)
        {
            EngineLog.Info("prefab null");
            yield break;
        }

        Animator = Put(figure, Object, offset).GetBelow<Animator>();
        m_Shadow.Active = true;
        ShowFacing();
    }

    /// <summary>Whoever stands on it stays in full view.</summary>
    private IEnumerator ShowBelowFigures(string path, Vector3 offset)
    {
        m_2DImage.Object.GetAbove<Canvas>()!.Order = BelowFigures;
        return ShowPicture(path, offset);
    }

    private IEnumerator ShowPicture(string path, Vector3 offset)
    {
        var load = Asset.LoadAsync<Sprite>(path);
        yield return load;
        m_2DImage.Sprite = load.Result;
        m_2DImage.SetNativeSize();
        m_2DImage.Object.LocalPosition = offset;
        m_2DImage.Object.Active = load.Result != null;
        // The shadow lies in the middle of the cell, so a picture at its corner has none.
        m_Shadow.Active = load.Result != null && offset.X == 0;
    }

    private SceneObject Put(Template template, SceneObject parent, Vector3 place)
    {
        var copy = template.Copy(parent);
        copy.SetLayerOfAll(Object.Layer);
        copy.LocalPosition = place;
        return copy;
    }
}
