/*
 * Binds the shared login-waiting base to SkillFragManager and adds nothing else.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.SkillFrags;

public class LoginDataWaitable(SkillFragManager frags) : LoginDataWaitableBase(frags);
