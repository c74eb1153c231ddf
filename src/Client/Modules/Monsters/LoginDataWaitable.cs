/*
 * Puts monsters, fusion logs and monster logs under one login wait.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.Monsters;

public class LoginDataWaitable(MonsterManager monsters, FusionLogManager fusionLogs, MonsterLogManager monsterLogs) : LoginDataWaitableBase(monsters, fusionLogs, monsterLogs);
