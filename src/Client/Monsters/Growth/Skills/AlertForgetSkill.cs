/*
 * Puts the question for one skill of one monster. SetData must follow the opening of the window:
 * it fills in the texts and ties the forget button to that monster and skill, while the cancel
 * button only closes.
 */
using Assets.Modules.Battle;
using Assets.Modules.Monsters;
using GameCore;
using GameCore.MonstersGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>Asks before a monster forgets a skill, and says how many echoes come back.</summary>
[Window("GUI/Monster/AlertForgetSkill")]
public sealed class AlertForgetSkill : Popup
{
    private const uint LevelString = 20;
    private const uint QuestionString = 2380;
    private const uint ReturnString = 2381;
    private const uint EchoString = 2382;

    [Wired] private SkillInfoObj Skill = null!;
    [Wired] private Text MessageValue = null!;
    [Wired] private Text WarningVal = null!;
    [Wired] private Button CancelBtn = null!;
    [Wired] private Button ForgetBtn = null!;

    public void SetData(BHero monster, BSkill skill)
    {
        // Both the skill's row and the Exps row for its level are needed, the second for the
        // number of echoes returned. If either is missing, the window closes without asking.
        if (skill.xmlData is not { } row || Settings.Exps.Find(row.Level) is not { } returns)
        {
            EngineLog.Warning("skill data is error");
            Close();
            return;
        }

        var strings = Settings.Strings;
        Skill.SetLearned(monster, row);
        MessageValue.Content = strings.Format(QuestionString, $"{row.Name} {strings.Format(LevelString, row.Level)}");
        WarningVal.Content = strings.Format(
            ReturnString, strings.Format(EchoString, row.Name), row.IsUnique ? returns.UniqueSkillFragReturn : returns.SkillFragReturn);
        // Wired here and not in OnCreated, because it needs the two ids. The window stays open
        // until the reply comes, and then closes without looking at what the reply says.
        ForgetBtn.Clicked = () => Ask<M2C_MonsterForgetSkill>(() => Service<MonsterManager>().SendForgetSkill(monster.Id, row.Id), _ => Close());
    }

    protected override void OnCreated() => CancelBtn.Clicked = Close;
}
