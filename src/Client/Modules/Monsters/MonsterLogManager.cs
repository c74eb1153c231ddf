/*
 * Keeps the monster logs through its base class, which works with the game settings, and adds the
 * login flag.
 */
using Assets.Modules.Characters;
using GameCore;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Monsters;

[AutoInject]
public class MonsterLogManager(GameSettingContext setting) : MonsterLogManagerBase(setting), ILoginDataWaitable
{
    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<MonsterLogData>? logs)
    {
        base.LoadData(logs);
        // Comes after the base load, so the flag never precedes the logs.
        LoginDataReady = true;
    }
}
