using Assets.Modules.Battle;
using Norv.Utilities;

namespace Assets.Modules.Dialog;

/// <summary>
/// One step of a story dialog. Bytes named after an enumeration hold a value of it; ids are those of dialog rows
/// unless their name says otherwise.
/// </summary>
public class DialogInfo
{
    public uint uDialogInfoID;
    public byte cDialogType;
    public byte cCameraBetweenType;
    public byte cCameraMoveType;
    public byte cCameraZoomFuncType;
    public GridPos aCameraFocusPos = GridPos.None;
    public GridPos aCameraMovePos = GridPos.None;
    public int aCameraSizeChange;
    public byte cSettingEffectType;
    public byte cStageEffectType;
    public byte cStageModeType;
    public byte cShakeEffectType;
    public string pShakeSEId = "";
    public byte cActionEffectType;
    public byte cActionModeType;
    public string pActionSEId = "";
    public bool bActionSELoop;
    public byte cTalkBlockEffectType;
    public byte cTalkTextEffectType;
    public uint uTalkSettingId;
    public uint uNextDialogId;
    public bool bUseTalkMode = true;
    public uint uOption1TalkId;
    public uint uOption1NextDialogId;
    public uint uOption2TalkId;
    public uint uOption2NextDialogId;
    public uint uOption3TalkId;
    public uint uOption3NextDialogId;
    public uint uTitleSettingId;
    public byte cInType;
    public uint uShowHeroTalkId;
    public uint uShowHeroId;
    public byte cShowHeroExpression;
    public uint uNarrationSettingId;
    public bool bNarrationPos;
    public string pTalkSEId = "";
    public bool bTalkSELoop;

    // The figures stand in parts of their own behind the step.
    [NotStored]
    public List<DialogHeroInfo> aDialogHeros = [];

    public byte cBackgroundSetType;
    public string pBackgroundPic = "";
    public string pBackgroundBGM = "";
    public string pBackgroundSE = "";
    public string pBackgroundMapScene = "";

    [NotStored]
    public List<DialogSDHeroInfo> aDialogSDList = [];

    /// <summary>The skill timeline that plays in the step.</summary>
    public uint uTimeLime;

    /// <summary>The field figure that performs the timeline.</summary>
    public string pAttacker = "";

    public GridPos pPos = GridPos.None;
    public List<GridPos> pDefandersPos = [];
}
