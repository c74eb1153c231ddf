/*
 * Ties the quest manager to the shared login-wait base class.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.Quests;

public class LoginDataWaitable(QuestManager quests) : LoginDataWaitableBase(quests);
