/*
 * Puts both the stages and the activity quests under one login wait.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.Maps;

public class LoginDataWaitable(MapManager maps, ActivityQuestManager activityQuests) : LoginDataWaitableBase(maps, activityQuests);
