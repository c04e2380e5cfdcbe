-- Gives the fair a riddle, another one in each round.
local riddles = {
  "本周灯谜：有面没有口，有脚没有手，天天陪喝酒。（桌子）",
  "本周灯谜：身穿红衣裳，肚里亮堂堂，夜里站门旁。（灯笼）",
  "本周灯谜：高高挂在楼，没嘴也会吼，满城都抬头。（钟）",
}

local activity = CurrentActivityInfo
local riddle = riddles[activity.StartTime // (7 * 86400) % #riddles + 1]
activity.Detail = riddle
return { Riddle = riddle }
