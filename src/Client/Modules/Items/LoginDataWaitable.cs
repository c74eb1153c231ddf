/*
 * Names both item managers, so login waits for items and log.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.Items;

public class LoginDataWaitable(ItemManager manager, ItemLogManager logManager) : LoginDataWaitableBase(manager, logManager);
