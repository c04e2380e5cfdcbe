namespace GameClient;

public class ModQuestionHelper : ClientModule;
