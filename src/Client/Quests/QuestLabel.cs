/*
 * Chooses a plate and a text for a quest's place, and replaces both once the quest is claimed.
 */
using GameCore;
using GameCore.QuestsGameCore;
using Vyr.Engine;

namespace Vyr.Quests;

/// <summary>The tag that says to which list a quest belongs.</summary>
public sealed class QuestLabel : GameComponent
{
    private const string ClaimedPlate = "ButtonMissionTip1";

    [Wired] private Atlas TipBgAtlas = null!;
    [Wired(".")] private Image ObjPlaceBg = null!;
    [Wired] private Text QuestPlaceVal = null!;

    public void Show(QuestPlace place, bool isClaimed = false)
    {
        var (plate, label) = place switch
        {
            QuestPlace.BranchLine or QuestPlace.Character => ("ButtonMissionTip3", 6002u),
            QuestPlace.Daily => ("ButtonMissionTip2", 6001u),
            QuestPlace.Achievement => ("ButtonMissionTip4", 6003u),
            _ => (ClaimedPlate, 6013u),
        };
        // Places without an arm of their own, such as Group, share the plate of claimed quests;
        // the text tells them apart, since a claimed quest has none.
        ObjPlaceBg.Sprite = TipBgAtlas[isClaimed ? ClaimedPlate : plate];
        QuestPlaceVal.Content = isClaimed ? "" : Settings.GetString(label);
    }
}
