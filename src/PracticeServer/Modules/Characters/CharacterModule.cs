/*
 * Applies one change that a client asks for to its character and sends the character back with the
 * result. The public Change fills the reply, and the private one picks the case by type. Guards on
 * the cases hold the conditions, so a request that fails its guard falls through to DataError with
 * nothing changed. Names go through CheckName first, and the tutorial answer is passed on to
 * TutorialStart.
 */
using GameCore.CharactersGameCore;
using GameCore.ProtocolHandler;
using PracticeServer.Players;
using static GameCore.CharactersGameCore.M2C_ChangeCharacterData;

namespace PracticeServer.Modules.Characters;

public partial class CharacterModule(GameSettingContext settings, RewardGiver rewards, PlayerBook players, StartingKit kit) : Module
{
    private const int MaxDescriptionLength = 200;

    private readonly TutorialStart _tutorial = new(settings, rewards, kit);

    /// <summary>
    /// A missing text becomes an empty one, so the cases below can read its length.
    /// </summary>
    public M2C_ChangeCharacterData Change(C2M_ChangeCharacterData request, Player player) => new()
    {
        Result = Change(player, request.ChangeType, request.ChangeStr ?? "", request.ChangeId),
        ChangeType = request.ChangeType,
        CharacterData = player.Character,
    };

    private ResultType Change(Player player, ChangeDataType type, string text, uint id)
    {
        var character = player.Character;
        switch (type)
        {
            case ChangeDataType.ChangeName:
                // The tidied name is both checked and stored, so the rules hold for what others
                // will see.
                var name = NameText.Tidy(text);
                if (CheckName(name, player) is var refusal and not ResultType.Success)
                    return refusal;
                character.Name = name;
                break;
            case ChangeDataType.ChangeDescription when text.Length <= MaxDescriptionLength:
                character.Description = text;
                break;
            // Only a hero that the player owns can be set.
            case ChangeDataType.SetHero when player.Heros.GetAll().Any(hero => hero.SettingId == id):
                character.SetHeroSettingId = id;
                break;
            case ChangeDataType.SetMainFlag when settings.MainFlag.TryFind(id, out var flag):
                if (!flag.IsMainFlagsPreAllOK(character.MainTalkFlag, player.Stages.StageIsPass))
                    return ResultType.MainFlag_PreNotClear;
                // Progress never goes back: sending an earlier flag again succeeds but leaves the
                // higher one.
                character.MainTalkFlag = Math.Max(character.MainTalkFlag, id);
                break;
            // The limit comes before the cast to byte, where 256 would otherwise wrap to 0.
            case ChangeDataType.SetTutorialFlag when id <= byte.MaxValue:
                character.TStep = Math.Max(character.TStep, (byte)id);
                break;
            case ChangeDataType.SetDispersionTutorialFlag when id is >= 1 and <= 64:
                // Each id has its own bit: 1 sets bit 0, 64 sets bit 63. The long 1L is needed,
                // since an int shift would wrap round after 32 places. Bits are only added here.
                character.TFlag |= 1L << (int)(id - 1);
                break;
            // TutorialStart ignores a second answer, yet the result is still Success.
            case ChangeDataType.SetSkipTutorialState when Enum.IsDefined((CharacterData.SkipTutorialState)id):
                _tutorial.Answer(player, (CharacterData.SkipTutorialState)id);
                break;
            case ChangeDataType.SetAlertShow:
                character.AlertShow = 0;
                break;
            default:
                return ResultType.DataError;
        }
        return ResultType.Success;
    }

    private ResultType CheckName(string name, Player player)
    {
        settings.TryGetSysVal(SysValSetting.ID.CharaNameMinLength, out int min);
        settings.TryGetSysVal(SysValSetting.ID.CharaNameMaxLength, out int max);
        // An empty name is refused even if the minimum is 0, and a maximum of 0 means no upper
        // limit.
        if (name.Length == 0 || name.Length < min || (max > 0 && name.Length > max))
            return ResultType.CharaName_LengthFalse;
        // IsTaken leaves out the player, so one's own present name does not count as taken.
        return settings.IsSpecialWord(name, true, true) || settings.IsReservedWord(name) || settings.IsFilterWord(name) || IsTaken(name, player)
            ? ResultType.CharaName_Illegal
            : ResultType.Success;
    }

    /// <summary>Nobody may pass for somebody else.</summary>
    private bool IsTaken(string name, Player player) =>
        players.All.Any(other => other != player && NameText.IsSame(name, other.Character.Name));
}
