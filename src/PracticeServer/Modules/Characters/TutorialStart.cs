using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using PracticeServer.Modules.Battle;
using PracticeServer.Players;
using static GameCore.CharactersGameCore.CharacterData;

namespace PracticeServer.Modules.Characters;

/// <summary>What comes of a new player's answer to the question whether to be shown around.</summary>
public sealed class TutorialStart(GameSettingContext settings, RewardGiver rewards, StartingKit kit)
{
    /// <summary>The heroes whom the lessons are written for.</summary>
    private static readonly uint[] Pupils = [10001, 10002];

    /// <summary>The battles that are nothing but lessons. The later ones belong to the story, and everybody fights them.</summary>
    private static readonly SysValSetting.ID[] Lessons = [SysValSetting.ID.TutorialStage1, SysValSetting.ID.TutorialStage2, SysValSetting.ID.TutorialStage3];

    /// <summary>Only the first answer counts.</summary>
    public void Answer(Player player, SkipTutorialState answer)
    {
        if (player.Character.SkipTutorial != SkipTutorialState.None)
            return;
        player.Character.SkipTutorial = answer;
        if (answer == SkipTutorialState.SkipTutorial)
            Skip(player);
        else if (answer == SkipTutorialState.NoSkipTutorial)
            BringPupils(player);
    }

    private void BringPupils(Player player)
    {
        foreach (var pupil in Pupils.Except(player.Heros.GetAll().Select(hero => hero.SettingId)).Where(id => settings.Heros.Find(id) != null).ToArray())
            rewards.GiveHero(player, pupil);
    }

    /// <summary>The client goes on to the main screen only if it finds the first lesson won.</summary>
    private void Skip(Player player)
    {
        (player.Character.TStep, player.Character.TFlag) = (TutorialSetting.LastTutorialGroup, -1);
        kit.GiveCompanions(player);
        foreach (var lesson in Lessons)
        {
            if (!settings.TryGetSysVal(lesson, out uint stage))
                continue;
            var record = new StageData { CharacterId = player.Id, StageId = stage, CreateTime = player.Now };
            StageRecord.Update(record, StageRecord.GetRate([]), [], player.Now);
            player.Stages.UpdateStage(record);
            player.Changes.Stages.Add(record);
        }
    }
}
