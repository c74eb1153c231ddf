using Assets.Modules.Characters;
using Assets.Modules.Maps;
using GameCore.CharactersGameCore;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;

namespace Vyr.Runtime;

public partial class PlayerSetting
{
    /// <summary>The story step that the player has reached.</summary>
    public uint NowMainFlag { get; private set; }

    /// <summary>The steps that can be reached next, in the order of the game data.</summary>
    public List<MainFlagSetting> NextMainFlagLists { get; } = [];

    /// <summary>The character has reached another story step.</summary>
    public void SetMainFlag(CharacterData character) => SetNextMainFlagData(character.MainTalkFlag);

    /// <summary>Looks for the next steps anew: a passed stage may have opened one.</summary>
    public void UpdateNextMainFlagData() => SetNextMainFlagData(Service<Character>().MainTalkFlag);

    /// <summary>Reports that the player did something; tells the server if it was a step of the story.</summary>
    public bool CheckMainFlagClear(TriggerActionType timing, uint value1, out MainFlagSetting? NewClearMainFlag)
    {
        NewClearMainFlag = NextMainFlagLists.Find(flag => flag.TriggerAction == timing && flag.TriggerValue == value1);
        if (NewClearMainFlag == null)
            return false;
        Service<Character>().SendChangeStatus(ChangeDataType.SetMainFlag, "", NewClearMainFlag.Id);
        return true;
    }

    public MainFlagSetting? CheckNextMainFlagIsLeaveVillage() =>
        NextMainFlagLists is [{ TriggerAction: TriggerActionType.ExitTown } first, ..] ? first : null;

    /// <summary>Whether the story goes on in the area, and whose picture marks it.</summary>
    public bool IsNextStageArea(uint uStageAreaID, ref uint uHeroIcon)
    {
        if (Settings.StageAreas.Find(uStageAreaID) is not { } area)
            return false;
        foreach (var flag in NextMainFlagLists)
        {
            var stage = flag.TriggerAction == TriggerActionType.ClearStage ? Settings.Stages.Find(flag.TriggerValue) : null;
            if (flag.TriggerAction == TriggerActionType.ClearStage && stage == null)
                return false;
            var isHere = flag.TriggerAction switch
            {
                TriggerActionType.IntoStageArea => flag.TriggerValue == area.Id,
                TriggerActionType.EnterTown or TriggerActionType.ExitTown => flag.TriggerValue == area.VillageID,
                TriggerActionType.ClearStage => stage!.StageAreaId == area.Id,
                _ => false,
            };
            if (!isHere)
                continue;
            uHeroIcon = flag.ShowHeroIcon;
            return true;
        }

        return false;
    }

    /// <summary>The area where the story goes on, or 0; and whose picture marks it.</summary>
    public uint GetNextStageAreaID(ref uint uHeroIcon)
    {
        foreach (var flag in NextMainFlagLists)
        {
            uint area;
            switch (flag.TriggerAction)
            {
                case TriggerActionType.IntoStageArea:
                    area = flag.TriggerValue;
                    break;
                case TriggerActionType.EnterTown or TriggerActionType.ExitTown:
                    area = Settings.StageAreas.FirstOrDefault(area => area.AreaType == AreaType.Normal && area.VillageID == flag.TriggerValue)?.Id
                        ?? flag.TriggerValue;
                    break;
                case TriggerActionType.ClearStage:
                    if (Settings.Stages.Find(flag.TriggerValue) is not { } stage)
                        return 0;
                    area = stage.StageAreaId;
                    break;
                default:
                    continue;
            }

            uHeroIcon = flag.ShowHeroIcon;
            return area;
        }

        return 0;
    }

    private void SetNextMainFlagData(uint mainFlag)
    {
        NowMainFlag = mainFlag;
        NextMainFlagLists.Clear();
        NextMainFlagLists.AddRange(Settings.MainFlag.Where(flag => flag.Id > mainFlag && flag.IsMainFlagsPreAllOK(mainFlag, Service<MapManager>().StageIsPass)));
    }
}
