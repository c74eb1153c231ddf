/*
 * Makes the login wait for the draw events.
 */
using Assets.Modules.Characters;

namespace Assets.Modules.DrawCards;

public class LoginDataWaitable(DrawCardManager manager) : LoginDataWaitableBase(manager);
