/*
 * Ties the multi quest group manager to the shared login-wait base class.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.MultiQuestGroups;

public class LoginDataWaitable(MultiQuestGroupManager groups) : LoginDataWaitableBase(groups);
