/*
 * Puts the lead manager's data under this module's login wait.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.Lead;

public class LoginDataWaitable(LeadManager manager) : LoginDataWaitableBase(manager);
